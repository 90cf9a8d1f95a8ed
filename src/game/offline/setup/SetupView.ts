/*
 * Runs the choice of board, number of seats and kind of each seat for both setup screens. A
 * subclass supplies the modes on offer, the robot mode and its screen id, and may change who sits
 * where. Opening offers the boards and picks the defaults; each later tap updates the stored
 * choice first and then redraws from it. Starting passes the board, the play mode and the kinds of
 * the seats in play to LudoAgent.
 */
import { assets, Label, type Node, Prefab, stopTweens, tween } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { GoodsType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { closeToHall } from '@/ui/match/backToHall';
import { UIConfigData } from '@/ui/UIConfigData';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { CAMPS, type CampIndex, GameMode, PlayMode, type RobotMode, RobotType, SEATS } from '../../rules/LudoDefine';
import { LudoAgent } from '../client/LudoAgent';
import { VARIATIONS } from '../variations';
import { CARD_GAP, CONTENT_WIDTH, RelatedSetupView } from './SetupView.layout';

const PLAY_MODES = [PlayMode.Single2, PlayMode.Single3, PlayMode.Single4];
const UNCHOSEN_SCALE = 0.85;

/** Shows the chosen or the unchosen look of a button, and gives it. */
function showLook(button: Node, chosen: boolean): Node {
  nodeAt(button, chosen ? 'Off' : 'On').active = false;
  const look = nodeAt(button, chosen ? 'On' : 'Off');
  look.active = true;
  return look;
}

/** What the two setup screens share: the choice of a board and of the seats. */
export abstract class SetupView extends RelatedSetupView {
  protected abstract readonly screenId: UIID;
  protected abstract readonly robotMode: RobotMode;
  protected gameMode = GameMode.Blitz;
  protected playMode = PlayMode.Single2;
  /** By camp. A seat keeps its kind while it is hidden. */
  protected readonly kinds = CAMPS.map(() => RobotType.Player);

  protected abstract offeredModes(): GameMode[];

  /** One for each seat that is shown. */
  protected get robotTypes(): RobotType[] {
    // Hidden seats are left out: for Single2 this gives the kinds of Red and Yellow only, whatever
    // is stored for Green and Blue.
    return SEATS[this.playMode].map(({ camp }) => this.kinds[camp] ?? RobotType.Player);
  }

  override initUI(): void {
    this.__fringe(this.fringe);
    this.offer(this.offeredModes());
    this.selectVariation(GameMode.Blitz);
    this.selectCount(PlayMode.Single2);
    LudoAgent.inst.RobotMode = this.robotMode;
    LudoAgent.inst.init();
    // Fetched while the player chooses, so that the room follows START without a blank screen.
    void assets.load(UIConfigData[UIID.LofRoom].prefab, Prefab);
  }

  override initEvent(on: boolean): void {
    // The handlers are taken from the instance, so both start buttons run a subclass's own onStart
    // where it has one.
    this.wireTaps(on, {
      closeBtn: this.normalDo,
      goldZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold),
      diamondZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond),
      startBtn: this.onStart,
      start2Btn: this.onStart,
    });
    for (const { mode } of VARIATIONS) this.wireTap(on, this.cardOf(mode), () => this.selectVariation(mode));
    for (const playMode of PLAY_MODES) this.wireTap(on, this.countOf(playMode), () => this.selectCount(playMode));
  }

  override normalDo(): void {
    closeToHall(this.screenId);
  }

  protected onStart(): void {
    LudoAgent.inst.requestEnterRoom(this.gameMode, this.playMode, this.robotTypes);
  }

  protected slotOf(camp: CampIndex): Node {
    return nodeAt(this.seats, `Hollow-${camp}/slot-${camp}`);
  }

  /** Players and robots are numbered apart. */
  protected showSeats(): void {
    const playing = SEATS[this.playMode].map(({ camp }) => camp);
    for (const camp of CAMPS) {
      const slot = this.slotOf(camp);
      const kind = this.kinds[camp] ?? RobotType.Player;
      // Counts the playing seats of the same kind up to and including this one. Player, Robot,
      // Player on Red, Green and Yellow become Player 1, Robot 1 and Player 2.
      const number = playing.filter((other) => other <= camp && this.kinds[other] === kind).length;
      slot.active = playing.includes(camp);
      nodeAt(slot, 'Player').active = kind === RobotType.Player;
      nodeAt(slot, 'Robot').active = kind === RobotType.Robot;
      // The enum's member name forms part of the language key, as in "Player {0}", so renaming a
      // member changes the key.
      componentAt(slot, 'Name', Label).string = say(`${RobotType[kind]} {0}`, number);
    }
    // At least one seat in play must be a person's. A person on a hidden seat does not count.
    this.startBtn.interactable = this.robotTypes.includes(RobotType.Player);
  }

  private cardOf(mode: GameMode): Node {
    return nodeAt(this.variations, `variation-${mode}`);
  }

  private countOf(playMode: PlayMode): Node {
    return nodeAt(this.counts, `count-${playMode}`);
  }

  private offer(modes: readonly GameMode[]): void {
    for (const { mode } of VARIATIONS) {
      const card = this.cardOf(mode);
      card.active = modes.includes(mode);
      // The cards and the gaps between them fill the row exactly: two cards are 280 wide, four are
      // 134.
      card.w = (CONTENT_WIDTH + CARD_GAP) / modes.length - CARD_GAP;
    }
  }

  private selectVariation(chosen: GameMode): void {
    this.gameMode = chosen;
    for (const { mode } of VARIATIONS) {
      const content = nodeAt(showLook(this.cardOf(mode), mode === chosen), 'Content');
      const [from, to] = mode === chosen ? [UNCHOSEN_SCALE, 1] : [1, UNCHOSEN_SCALE];
      // An earlier tween may still be running after a quick second tap, and the two would pull at
      // the same scale.
      stopTweens(content);
      tween(content).set({ scale: from }).to(0.3, { scale: to }).start();
    }
    // Gold Rush is played by four only, so the smaller counts disappear. Going back to another
    // board shows them again but keeps four chosen.
    const needsFour = chosen === GameMode.GoldRush;
    this.countOf(PlayMode.Single2).active = !needsFour;
    this.countOf(PlayMode.Single3).active = !needsFour;
    if (needsFour) this.selectCount(PlayMode.Single4);
  }

  private selectCount(chosen: PlayMode): void {
    // The mode must be stored before showSeats runs, which reads it to find the seats in play.
    this.playMode = chosen;
    for (const playMode of PLAY_MODES) showLook(this.countOf(playMode), playMode === chosen);
    this.showSeats();
  }
}
