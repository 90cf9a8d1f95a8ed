/*
 * Reads the player's choice of table straight from the toggles, so no copy of it can fall out of
 * step with the screen. Subclasses find the entrance that fits `people` and `mode`, then hand its
 * id to `createRoom`, which resolves to whether the player got in.
 */
import { type Node, stopTweens, Toggle, tween } from '@/engine';
import { GameMatchingMode, type GameMatchingType } from '@/model/EnumLocator';
import { succeeds } from '@/net/http/ask';
import { enterRoom } from '@/ui/match/enterRoom';
import { createRoom } from '@/ui/match/seatRequests';
import { PopUp } from '@/ui/view/PopUp';
import type { CreateRoomParams } from '../prefabs';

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

  /**
   * Only the toggle for four is read; whatever else is chosen counts as two.
   */
  get people(): number {
    return isChecked(this.peopleTog4) ? 4 : 2;
  }

  get mode(): GameMatchingMode {
    return isChecked(this.classicTog) ? GameMatchingMode.CLASSIC : GameMatchingMode.QUICK;
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.modelGroup, 'toggle', () => this.scaleIcons(ICON.seconds));
  }

  protected createRoom(entranceId: string, type: GameMatchingType): Promise<boolean> {
    // `entranceId` comes after the spread, so it replaces one that `params` may hold. Undefined
    // params spread to nothing.
    return succeeds(enterRoom(this.node, createRoom(entranceId, this.mode, type), { ...this.params, entranceId }));
  }

  protected scaleIcons(seconds: number): void {
    const chosen = isChecked(this.classicTog) ? this.classicIcon : this.blitzIcon;
    for (const icon of [this.classicIcon, this.blitzIcon]) {
      // Without this, a quick second choice would leave two tweens pulling one icon towards 1 and
      // 0.85 at once.
      stopTweens(icon);
      tween(icon)
        .to(seconds, { scale: icon === chosen ? ICON.checked : ICON.unchecked })
        .start();
    }
  }
}
