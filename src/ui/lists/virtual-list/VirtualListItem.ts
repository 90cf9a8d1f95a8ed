import {
  Button,
  Component,
  type Node,
  Sprite,
  type SpriteFrame,
  stopTweens,
  subjectOf,
  tween,
  type Vec2,
} from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { turnMarked } from '../../kit/mirror';
import { ItemSelectedType } from './listTypes';
import type { VirtualList } from './VirtualList';

/** The ways out for animation types 0 to 3: up, right, down and left. */
const EXITS: readonly Vec2[] = [
  { x: 0, y: 1 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: -1, y: 0 },
];
const SLIDE_IN = { from: -720, seconds: 0.2, stagger: 0.05 };

/** On every item node of a `VirtualList`: knows which item it shows, shows its selection, and animates it away. */
export class VirtualListItem extends Component {
  override readonly executionOrder: number = -51;

  /** For the row's own use. */
  icon: Sprite | null = null;
  title: Node | null = null;
  selectedMode = ItemSelectedType.NONE;
  selectedFlag: Node | null = null;
  selectedSpriteFrame: SpriteFrame | null = null;
  /** The list takes the size that the node has after each render. */
  adaptiveSize = false;

  /** Both are set before each render. */
  listId = -1;
  list: VirtualList | null = null;

  private isSelected = false;
  private _unselectedSpriteFrame: Sprite['shown'] = null;
  private _btnCom: Button | null = null;
  private _eventReg = false;
  /** What the row showed as its slide was begun, since it last left the pool. */
  private slidFor: unknown = null;

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(selected: boolean) {
    this.isSelected = selected;
    const flag = this.selectedFlag;
    if (flag && this.selectedMode === ItemSelectedType.TOGGLE) flag.active = selected;
    const sprite = this.selectedMode === ItemSelectedType.SWITCH && this.stage.loaded && flag?.getComponent(Sprite);
    if (sprite) sprite.shown = selected ? this.selectedSpriteFrame : this._unselectedSpriteFrame;
  }

  get btnCom(): Button | null {
    this._btnCom ??= this.getComponent(Button);
    return this._btnCom;
  }

  /** A subclass that is to be selected by a tap must call this from its own `onLoad`. */
  override onLoad(): void {
    this._btnCom = this.getComponent(Button);
    this._unselectedSpriteFrame = this.selectedFlag?.getComponent(Sprite)?.shown ?? null;
    // A hidden list renders its items before they load.
    if (!this.list) return;
    this._registerEvent();
    if (this.isSelected) this.selected = true;
  }

  override onDisable(): void {
    this.slidFor = null;
  }

  /** Puts the selection first among the button's handlers, so that the others find it made. */
  _registerEvent(): void {
    if (this._eventReg || !this._btnCom || !this.list?.selectedMode) return;
    this._eventReg = true;
    this._btnCom.clickEvents.unshift({ target: this.node, component: VirtualListItem.name, handler: 'onClickThis' });
  }

  onClickThis(): void {
    if (this.list) this.list.selectedId = this.listId;
  }

  languageLayout(language = LanguageData.current): void {
    turnMarked(this.node, language);
  }

  isLastShowItem(): boolean {
    return this.list?.displayData.at(-1)?.id === this.listId;
  }

  /** Types 0 to 3 shrink and leave up, right, down or left; any other shrinks away in place. */
  showAni(type: number, callback?: () => void, remove = false): void {
    const { node } = this;
    const exit = EXITS[type];
    const leave = exit
      ? tween(node)
          .to(0.2, { scale: 0.7 })
          .by(0.3, { x: exit.x * 2 * node.w, y: exit.y * 2 * node.h })
      : tween(node).to(0.3, { scale: 0.1 });
    leave
      .call(() => {
        if (remove) this.list?._delSingleItem(node);
        callback?.();
      })
      .start();
  }

  /** For a row's render: slides its body in, after those above it, the first time that its item is shown. */
  slideInOnce(body: Node): void {
    const { list, listId } = this;
    const shown = subjectOf(this.node) ?? listId;
    // A refresh that follows the first answer closely must not cut the slide short, nor begin another in a row that moves.
    if (this.slidFor === shown) {
      list?.itemShowedData.add(listId);
      return;
    }
    this.slidFor = shown;
    stopTweens(body);
    body.x = 0;
    if (!list || list.itemShowedData.has(listId)) return;
    list.itemShowedData.add(listId);
    const place = listId - Math.max(list.itemShowedCurIndex, list.firstListId);
    if (this.isLastShowItem()) list.itemShowedCurIndex = listId;
    body.x = SLIDE_IN.from;
    tween(body)
      .delay(Math.max(place, 0) * SLIDE_IN.stagger)
      .to(SLIDE_IN.seconds, { x: 0 }, { easing: 'backOut' })
      .start();
  }
}
