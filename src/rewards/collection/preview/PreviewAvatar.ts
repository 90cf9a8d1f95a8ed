import { isOwnAvatar, ResCtrl } from '@/ui/res/ResCtrl';
import { RelatedPreviewAvatar } from './previews.layout';

/** For development: shows the portrait at a typed address, or the default one when there is none. */
export class PreviewAvatar extends RelatedPreviewAvatar {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { loadBtn: this.load });
  }

  private load(): Promise<void> {
    const address = this.addressIpt.string;
    return ResCtrl.Ins.showPortrait(this.avatarSpr, isOwnAvatar(address) ? ResCtrl.Ins.probeAvatar(address) : null);
  }
}
