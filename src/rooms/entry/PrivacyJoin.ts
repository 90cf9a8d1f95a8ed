/*
 * Takes a code of six characters, and adds analytics and a background that closes the dialog to
 * what the base class does.
 */
import { netChannel } from '@/net/netChannel';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { NativeUtils } from '@/platform/NativeUtils';
import { RelatedPrivacyJoin } from './code.layout';

/** Takes the code of a private room. */
export class PrivacyJoin extends RelatedPrivacyJoin {
  protected readonly codeLength = 6;

  override initUI(): void {
    super.initUI();
    NativeUtils.General.analytics({}, FirebaseEventNames.OPEN_PRIVATE_ROOM_JOIN);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { bgBtn: this.uiAniClose });
  }

  protected onClickJoin(): unknown {
    // Reported before the connection is checked, so taps made while offline count too.
    NativeUtils.General.analytics({ privacy: 'create_join' }, 'privacy_join_join');
    return netChannel.checkGameConnected() && this.join();
  }
}
