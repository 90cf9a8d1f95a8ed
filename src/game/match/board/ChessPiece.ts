import { Button, type Node, OPAQUE, Skeleton, stopTweens, type Tween, tween, type Vec2 } from '@/engine';
import { prefab, skeleton, use } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardSpine } from '../../board/boardArt';
import { type PieceAnimation, pieceAnimation } from '../../board/motions';
import { ARRIVED_SCALE, puffSmoke } from '../../board/pieces';
import type { CampIndex } from '../../rules/LudoDefine';
import { campOfPieceId } from '../../rules/LudoHelper';
import type { ChessCamps } from './ChessCamps';

const BREATH = { scale: 1.2, seconds: 0.35 };

export interface PieceItemParams {
  pid: number;
  equip: number;
}

const layout = prefab(
  'PieceItem',
  { w: 72, h: 72, with: [use(Button, { interactable: false, zoomScale: 1 })] },
  skeleton('skinMc', { src: BoardSpine.basicPiece }),
);

export class RelatedPieceItem extends bindingOf(layout)<PieceItemParams> {}

/** The node of one piece, in its owner's skin. The board hears its taps. */
export class PieceItemReflex extends RelatedPieceItem {
  get skeleton(): Skeleton {
    return this.skinMc.getOrAddComponent(Skeleton);
  }

  async updateUI(params: PieceItemParams): Promise<void> {
    this.params = params;
    const data = await ResCtrl.Ins.getPieceSpineAsync(params.equip);
    if (data && this.isValid && this.params === params) this.skeleton.skeletonData = data;
  }
}

/** One piece as it is drawn. Its node is there at once; its skin and its halo follow. */
export class ChessPiece {
  readonly camp: CampIndex;
  readonly node: Node;
  /** Between two cells. A stack that is redrawn meanwhile leaves it alone. */
  travelling = false;

  private readonly item: PieceItemReflex;
  private halo: Node | null = null;
  private movable = false;

  constructor(
    readonly pid: number,
    private equip: number,
    private readonly camps: ChessCamps,
  ) {
    this.camp = campOfPieceId(pid);
    this.item = addView(camps.layer, PieceItemReflex, { pid, equip });
    this.node = this.item.node;
    this.node.name = `PieceItem_${pid}`;
    this.node.active = false;
    this.render(0);
    this.playAnimation('idle');
  }

  get position(): Vec2 {
    return this.node.position;
  }

  get worldPosition(): Vec2 {
    return this.node.worldPosition;
  }

  /** False once its owner is out of a Gold Rush. */
  get available(): boolean {
    return !this.camps.isEliminated(this.camp);
  }

  get interactable(): boolean {
    return this.node.getOrAddComponent(Button).interactable;
  }
  set interactable(interactable: boolean) {
    this.node.getOrAddComponent(Button).interactable = interactable;
  }

  async init(): Promise<void> {
    void this.update(this.equip);
    const halo = await ResCtrl.Ins.getEffectObjectAsync('EffectHalo');
    if (!halo || !this.node.isValid) return;
    halo.active = this.movable;
    this.node.insertChild(halo, 0);
    this.halo = halo;
  }

  async update(equip: number): Promise<void> {
    this.equip = equip;
    await this.item.updateUI({ pid: this.pid, equip });
    if (this.node.isValid) this.playAnimation('idle');
  }

  display(visible: boolean): void {
    this.node.active = visible;
    this.setOpacity(OPAQUE);
  }

  setOpacity(opacity: number): void {
    this.node.opacity = opacity;
  }

  /** Its place in the drawing order. */
  render(order: number): void {
    this.node.siblingIndex = order;
  }

  bringTop(): void {
    this.render(this.camps.pieceNum);
  }

  recover(): void {
    this.node.scale = 1;
  }

  reach(): void {
    this.node.scale = ARRIVED_SCALE;
  }

  translate(point: Vec2): void {
    this.node.position = point;
  }

  /** Breaks off whatever way it was on; nothing that was to follow runs. */
  halt(): void {
    stopTweens(this.node);
    this.travelling = false;
    this.recover();
  }

  /** Begins a new way, above all other pieces. Whoever plans it clears `travelling` on landing. */
  depart(): Tween<Node> {
    this.halt();
    this.display(true);
    this.bringTop();
    this.travelling = true;
    return tween(this.node);
  }

  playAnimation(kind: PieceAnimation, loop = false): void {
    void this.item.skeleton.play(pieceAnimation(kind, this.camp), loop);
  }

  clearTracks(): void {
    this.item.skeleton.clear();
  }

  readonly playIdle = () => this.playCalmly('idle');
  readonly playJump = () => this.playCalmly('jump');
  readonly playFuhuo = () => this.playCalmly('revive');
  readonly playKill = () => this.playCalmly('kill');
  readonly playSmoke = () => puffSmoke(this.node);

  /** Marks it as one that may be moved: a halo, and a breath. */
  playLight(): void {
    this.showMovable(true);
    tween(this.item.skinMc)
      .to(BREATH.seconds, { scale: BREATH.scale }, { easing: 'sineOut' })
      .to(BREATH.seconds, { scale: 1 }, { easing: 'sineIn' })
      .repeatForever()
      .start();
  }

  /** Nothing is added to what `playLight` shows. */
  playMovable(): void {}

  stopMovable(): void {
    this.showMovable(false);
  }

  private playCalmly(kind: PieceAnimation): void {
    this.stopMovable();
    this.playAnimation(kind);
  }

  private showMovable(movable: boolean): void {
    this.movable = movable;
    if (this.halo) this.halo.active = movable;
    stopTweens(this.item.skinMc);
    this.item.skinMc.scale = 1;
  }
}
