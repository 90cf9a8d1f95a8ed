/*
 * Answers for push messages from one flag, which starts from the profile and then follows the
 * person's last answer on the sheet.
 */
import type { Calls, Handset } from '../Handset';

/** The push token and the permission to notify. No notification ever comes. */
export function push(phone: Handset): Calls {
  let allowed = phone.profile.notificationsOn;

  return {
    getFCMToken: () => phone.emit('OnFCMTokenResult', `simulated-push-${phone.profile.deviceId}`),
    // Sent as the text "true" or "false", since a bare boolean is no payload for `emit`.
    areNotificationsEnabled: () => phone.emit('OnNotificationsEnabled', String(allowed)),
    async showNotification() {
      const { choice } = await phone.surface.ask({
        title: 'Notifications',
        text: 'Allow the game to send you notifications?',
        choices: { complete: 'Allow', cancel: "Don't allow" },
      });
      // Changes the flag only, not the profile, so a new phone starts from `notificationsOn`
      // again.
      allowed = choice === 'complete';
      phone.emit('OnNotifications', allowed ? 'success' : 'failed');
    },
  };
}
