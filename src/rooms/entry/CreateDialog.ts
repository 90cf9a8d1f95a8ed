import { type Node, stopTweens, Toggle, tween } from '@/engine';
import { Apps } from '@/model/Apps';
import { GameMatchingMode } from '@/model/EnumLocator';
import { PopUp } from '@/ui/view/PopUp';
import type { CreateRoomParams, RoomViewParams } from '../prefabs';

const ICON = { seconds: 0.3, checked: 1, unchecked: 0.85 };

const isChecked = (toggle: Node) => toggle.getComponent(Toggle)?.isChecked ?? false;

/** What both create dialogs do with the nodes of `tableChoice`. */
export abstract class CreateDialog extends PopUp<CreateRoomParams | undefined> {
  declare readonly peopleGroup: Node;
  declare readonly peopleTog4: Node;
  declare readonly modelGroup: Node;
  declare readonly classicTog: Node;
  declare readonly classicIcon: Node;
  declare readonly blitzIcon: Node;

  get people(): number {
    return isChecked(this.peopleTog4) ? 4 : 2;
  }

  get mode(): GameMatchingMode {
    return isChecked(this.classicTog) ? GameMatchingMode.CLASSIC : GameMatchingMode.QUICK;
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.modelGroup, 'toggle', () => this.scaleIcons(ICON.seconds));
  }

  protected enterRoom(seat: RoomViewParams): void {
    const invite = this.params?.invite;
    Apps.pageProxy.openRoom({ ...seat, ...(invite !== undefined && { invite }) });
  }

  protected scaleIcons(seconds: number): void {
    const chosen = isChecked(this.classicTog) ? this.classicIcon : this.blitzIcon;
    for (const icon of [this.classicIcon, this.blitzIcon]) {
      stopTweens(icon);
      tween(icon)
        .to(seconds, { scale: icon === chosen ? ICON.checked : ICON.unchecked })
        .start();
    }
  }
}
