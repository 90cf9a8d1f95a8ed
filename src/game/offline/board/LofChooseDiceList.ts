/*
 * Shows the dice that can be spent on a tapped piece and sends the move for the one that is
 * touched. An offer from the UI channel clears the old faces, builds new ones and shows the list
 * together with its mask. Touching a face requests the move and empties the list, while touching
 * the mask only hides it.
 */
import { Component, instantiate, type Node, Sprite, screen, type Touch, type Vec2 } from '@/engine';
import { BoardPicture } from '../../board/boardArt';
import { nodeAt } from '../../board/nodeAt';
import type { CampIndex } from '../../rules/LudoDefine';
import { type Requests, UIEvent } from '../channel/EventDefine';
import { LudoChannel } from '../channel/LudoChannel';
import { LudoAgent } from '../client/LudoAgent';

const RAISE = 66;

/** Asks which die to spend, when more than one could move the piece that was tapped. */
export class LofChooseDiceList extends Component {
  get isShown(): boolean {
    return this.list.active;
  }

  private get list(): Node {
    return nodeAt(this.node, 'chooseDiceList');
  }

  private get mask(): Node {
    return nodeAt(this.node, 'Mask');
  }

  private get faces(): Node {
    return nodeAt(this.list, 'Faces');
  }

  override onEnable(): void {
    LudoChannel.ui.on(UIEvent.ChooseDice, this.offer, this);
    this.mask.on('capture:touch-end', this.dismiss, this);
  }

  override onDisable(): void {
    LudoChannel.ui.off(UIEvent.ChooseDice, this.offer, this);
  }

  reset(): void {
    this.setShown(false);
    this.faces.destroyAllChildren();
  }

  private offer(piece: Vec2, camp: CampIndex, pid: number, dice: readonly number[]): void {
    // Dismissing hides the list but keeps its faces, so they must be destroyed here or they would
    // mix with the new ones.
    this.reset();
    // Sorts a copy, so the sender's array keeps its order.
    for (const diceNum of dice.toSorted((a, b) => a - b)) this.faces.addChild(this.makeFace({ camp, pid, diceNum }));
    this.setShown(true);
    this.list.worldPosition = { x: piece.x, y: piece.y + RAISE };
    // Right of the middle the list is mirrored: on a screen 800 wide, x = 500 gives -1 and x = 400
    // gives 1.
    this.list.scale_x = piece.x > screen.size.width / 2 ? -1 : 1;
  }

  private makeFace(choice: Requests['MovePiece']): Node {
    const face = instantiate(nodeAt(this.node, 'template'));
    face.name = `choice-${choice.diceNum}`;
    face.active = true;
    nodeAt(face, 'diceBtn/diceSpr').getOrAddComponent(Sprite).picture = BoardPicture.dieFace(choice.diceNum);
    nodeAt(face, 'diceBtn').once('capture:touch-end', (touch) => {
      touch.stopImmediatePropagation();
      LudoAgent.inst.requestMovePiece(choice);
      this.reset();
    });
    return face;
  }

  private dismiss(touch: Touch): void {
    touch.stopPropagation();
    this.setShown(false);
  }

  private setShown(shown: boolean): void {
    this.list.active = shown;
    this.mask.active = shown;
  }
}
