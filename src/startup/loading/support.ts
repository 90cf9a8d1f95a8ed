/** The two ways out of trouble that the loading and the login screen offer. */
import { director, guard } from '@/engine';
import { Frame } from '@/framework/frame/Frame';
import { say } from '@/framework/language/say';
import { setting } from '@/framework/settings';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { IZipHotUpdate } from '../update/zip/ZipHotUpdate';

const { General } = NativeUtils;

/**
 * Handed to the dialog below as its `okFunc`, so it must need no arguments.
 */
export const restartApp = (): void => guard(() => director.restart());

export function contactCustomerService(): void {
  // Both reports go out before WhatsApp opens, because opening it can put this app in the
  // background.
  FirebaseAnalysis.analytics('login_custombtn_click');
  General.analytics({ join_us: 'facebook' }, 'join_us_facebook');
  General.openWhatsApp(setting('SUPPORT_URL', 'https://ludo.example/support'));
}

/** Throws away every downloaded update, and offers to start afresh. */
export function repairUpdate(): void {
  // Outside the native app the function ends here: nothing is cleared and no dialog opens.
  if (!OS.os.native) return;
  // Clearing comes before the question and not in `okFunc`, so the player's answer decides only
  // about the restart, not about the downloads.
  Frame.ioc.resolve(IZipHotUpdate).clearHotUpdateStorage();
  veltro.gui.open(UIID.GeneralDialog, {
    title: say('Tips'),
    content: say('Hot update repair, would you restart?'),
    okWord: say('OK'),
    cancelWord: say('Cancel'),
    hideCancel: true,
    vacancy: true,
    okFunc: restartApp,
  });
}
