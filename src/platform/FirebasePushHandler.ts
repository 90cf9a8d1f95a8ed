import { OS } from '@/framework/utils/OS';
import { bridge } from './bridge/bridge';

export const FCM_EVENT_ON_NOTIFICATION = 'OnFCMNotification';
export const FCM_EVENT_GET_FCM_MESSAGE = 'getFCMMessage';

/** Hears the taps on push notifications. */
export class FirebasePushHandler {
  static init(): void {
    if (!OS.os.native) {
      console.log('No push notifications in a browser');
      return;
    }
    bridge.onRecord(FCM_EVENT_ON_NOTIFICATION, ({ msgType }) => {
      // An invitation needs nothing more than the app in front: its card comes over the socket.
      if (msgType !== 'game_invite') console.warn(`Unknown notification type "${msgType}"`);
    });
  }

  static cleanup(): void {
    bridge.removeAll(FCM_EVENT_ON_NOTIFICATION);
  }

  /** Asks the host for a tap that happened while the client was not listening. */
  static getFCMMessage(): void {
    bridge.send(FCM_EVENT_GET_FCM_MESSAGE);
  }
}
