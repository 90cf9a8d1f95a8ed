/*
 * Turns the server's answer about a newer app into one of two panels and handles its buttons. The
 * type chosen in `initUI` decides which panel is active and whether the dialog may be skipped.
 * Skipping closes it and sends the event that lets the loading go on; the update buttons open the
 * store and leave the dialog up.
 */
import { director, type Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import type { UpdateInfo } from '@/net/api/account';
import { NativeUtils } from '@/platform/NativeUtils';
import { RelatedUpdateDialog } from './UpdateDialog.layout';

export enum TypeUpdate {
  Never = 0,
  Normal = 1,
  Force = 2,
}

/** Says that the store has a newer app. The loading screen waits for Skip, which a forced update does not offer. */
export class UpdateDialog extends RelatedUpdateDialog {
  private type = TypeUpdate.Never;

  get panel(): Node {
    return this.type === TypeUpdate.Force ? this.forcePanel : this.normalPanel;
  }

  override initUI({ forceUpdate, needUpdate, updateTitle, updateContext }: UpdateInfo): void {
    // Force wins whatever `needUpdate` says. With neither flag the type is Never, and both panels
    // stay hidden.
    this.type = forceUpdate ? TypeUpdate.Force : needUpdate ? TypeUpdate.Normal : TypeUpdate.Never;
    this.normalPanel.active = this.type === TypeUpdate.Normal;
    this.forcePanel.active = this.type === TypeUpdate.Force;
    this.launchSpr.picture = 'ui/gui/update/texture/launch';
    this.outdatedSpr.picture = 'ui/gui/update/texture/outdated';
    this.headlineTxt.string = LanguageData.getLangByID(updateTitle ?? '');
    this.bodyTxt.string = LanguageData.getLangByID(updateContext ?? '');
  }

  override initEvent(on: boolean): void {
    const { openInGooglePlay } = NativeUtils.General;
    this.wireTaps(on, {
      skipBtn: this.skip,
      updateBtn: openInGooglePlay,
      forceUpdateBtn: openInGooglePlay,
      // Closing a forced update ends the game, as there is no way on without it.
      closeBtn: () => director.end(),
    });
  }

  override normalDo(): void {
    // The default action counts as Skip, except when forced: there it must do nothing, or the
    // update could be passed over.
    if (this.type !== TypeUpdate.Force) this.skip();
  }

  private skip(): void {
    veltro.gui.remove(UIID.UpdateDialog);
    veltro.message.dispatchEvent(GameEvent.SkipUpdate);
  }
}
