/*
 * Lets the player step through the open kinds of tournament, choose type, time and name, and send
 * the creation. The kind on show lives in `raceRoomCreateProxy`, which outlives the form; the
 * chosen type and time live here, and the name in its input field. `showKindAt` is the one way to
 * change the kind: it stores it first and then redraws everything that depends on it. `create`
 * sends the order and decides by the outcome which screens open and close.
 */
import { clock, type Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { captioned, say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import { RaceRoomType, RaceTicketType, TOURNAMENT_TICKET, type TournamentConfigEntry } from '@/net/api/tournament';
import { ask, succeeds } from '@/net/http/ask';
import { isSeated } from '@/ui/match/backToHall';
import { listsOf } from '../kindLists';
import { showCurrency } from '../look/showing';
import { isLockedForPlayer } from '../RaceRoomCreateProxy';
import { stayWhilePaying } from '../stayWhilePaying';
import { timeText, typeText } from './dropDownItems';
import { RaceDropDownList } from './RaceDropDownList';
import { RelatedRaceRoomCreate } from './RaceRoomCreate.layout';

const { getLangByID } = LanguageData;
/**
 * This kind opens with the first type and time it offers, and its name field is left as it is.
 */
const KIND_WITHOUT_DEFAULTS = '1001';
/**
 * `nameNumbers` is an exclusive upper bound: the default names carry a number from 0 to 9999.
 */
const DEFAULT = { type: RaceRoomType.Public, minutes: 30, nameNumbers: 10_000 };

const listOn = (node: Node) => node.getOrAddComponent(RaceDropDownList);

/**
 * A list without items stays shut, as there would be nothing to choose and so no way to close it
 * by choosing.
 */
function toggle(dropDown: Node): void {
  if (listOn(dropDown).hasInited()) dropDown.active = !dropDown.active;
}

/**
 * If the request fails or states no number, the count known so far stays.
 */
async function countTickets(): Promise<void> {
  const owned = await Apps.collectsProxy.getProp(TOURNAMENT_TICKET, Number(ModelLocator.userId)).catch(() => undefined);
  if (owned?.propNum !== undefined) Monetary.Ins.raceOpenTicket = Number(owned.propNum);
}

/** The form on which a player opens a tournament. Its creator joins it afterwards like anyone else. */
export class RaceRoomCreate extends RelatedRaceRoomCreate {
  override comesFilled = true;
  roomType: number = RaceRoomType.Private;
  /** In minutes. */
  roomTime = 0;

  private readonly form = Apps.raceRoomCreateProxy;

  override initUI(): void {
    this.createTxt.string = getLangByID('translate_464');
    listOn(this.dropDownType).bindOnSelected(this.chooseType, this);
    listOn(this.dropDownTime).bindOnSelected(this.chooseTime, this);
    // What the player can pay, and a membership, may change at any time.
    this.schedule(() => this.form.CurConfig && this.showCost(this.form.CurConfig), 1);
    // Not awaited, so the form need not wait for the count. The refresh above brings it into the
    // cost display within about a second.
    void countTickets();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      nameIptBtn: () => this.nameIpt.focus(),
      rectTypeBtn: () => toggle(this.dropDownType),
      rectTimeBtn: () => toggle(this.dropDownTime),
      removeBtn: () => this.step(-1),
      addBtn: () => this.step(1),
      locked: () => veltro.gui.open(UIID.BuyVIP),
      createBtn: this.create,
    });
  }

  /** What the player has chosen stays. */
  override reload(isFirst = false): unknown {
    // A new form has to fill itself even though the proxy may still hold an index from the last
    // one. An index below 0 means that no kind could be shown yet, so a reload tries again.
    return (isFirst || this.form.CurConfigIndex < 0) && this.offerKinds();
  }

  updateInfo(kind: TournamentConfigEntry): void {
    const { prize, types, minutes } = listsOf(kind);
    this.entryTxt.string = captioned('translate_463', Utils.Tool.indent(kind.entranceFee));
    this.playerTxt.string = say('race_players', kind.entranceNum);
    showCurrency(kind.createRewardType, this.winRewardTypeGold, this.winRewardTypeDia);
    this.winnerRewardTxt.string = String(prize ?? '');
    this.layoutAfterMatch.active = kind.createReward > 0;
    showCurrency(kind.createRewardType, this.afterMatchGold, this.afterMatchDia);
    this.afterMatchTxt.string = Utils.Tool.indent(kind.createReward);
    this.showCost(kind);

    // The lists have to be filled before the choices below, since `chooseTime` shows no text while
    // its list is empty.
    listOn(this.dropDownType).initDropDownList(this, types);
    listOn(this.dropDownTime).initDropDownList(this, minutes);
    const hasDefaults = String(kind.id) !== KIND_WITHOUT_DEFAULTS;
    // With [10, 30, 60] on offer and 30 as usual, this gives 30; for the kind without defaults, or
    // for [10, 60], it gives 10. An empty list gives 0.
    const preset = (offered: number[], usual: number) =>
      hasDefaults && offered.includes(usual) ? usual : (offered[0] ?? 0);
    this.chooseType(preset(types, DEFAULT.type));
    this.chooseTime(preset(minutes, DEFAULT.minutes));
    if (hasDefaults) this.nameIpt.string = say('race_default_name', Math.floor(clock.random() * DEFAULT.nameNumbers));
  }

  private async offerKinds(): Promise<void> {
    const lobby = Apps.raceRoomListProxy;
    // Passes `ask` in place of the quiet default, so that the player is told when the kinds cannot
    // be fetched.
    await succeeds(lobby.fetchTournamentConfig(ask));
    // The form may have been closed during the wait, and its nodes must not be touched then.
    if (!this.isValid) return;
    this.form.setConfigs(lobby.getOpenEntranceAry());
    this.showKindAt(0);
  }

  private step(by: number): void {
    const { CurConfigIndex: index, Configs: kinds } = this.form;
    // Adding the length keeps the remainder from going negative: with 4 kinds, a step back from 0
    // gives (0 - 1 + 4) % 4 = 3, where -1 % 4 would be -1.
    if (index >= 0) this.showKindAt((index + by + kinds.length) % kinds.length);
  }

  private showKindAt(index: number): void {
    const kind = this.form.Configs[index];
    if (!kind) return;
    // Has to come before `updateInfo`, whose `showCost` calls `canCreate`, and that judges the
    // proxy's current kind.
    this.form.setCurConfig(kind, index);
    this.updateInfo(kind);
  }

  /**
   * Runs for a newly shown kind and again once a second. A locked kind shows neither icon nor
   * number, only the words that lead to membership.
   */
  private showCost(kind: TournamentConfigEntry): void {
    const isLocked = isLockedForPlayer(kind);
    const paidIn = isLocked ? undefined : kind.ticketType;
    this.locked.active = isLocked;
    this.layoutTicket.active = paidIn === RaceTicketType.Ticket;
    this.layoutGold.active = paidIn === RaceTicketType.Gold;
    this.layoutDiamond.active = paidIn === RaceTicketType.Diamond;
    this.createNumTxt.string = isLocked ? '' : String(kind.ticketNum);
    this.createTxt.string = getLangByID(isLocked ? 'translate_465' : 'translate_464');
    this.createBtnOff.active = !this.form.canCreate();
  }

  private chooseType(type: number): void {
    this.roomType = type;
    this.typeLocked.active = type === RaceRoomType.Private;
    this.typeUnlock.active = type === RaceRoomType.Public;
    this.typeTxt.string = typeText(type);
    this.dropDownType.active = false;
  }

  private chooseTime(minutes: number): void {
    this.roomTime = minutes;
    // Without offered times the field stays blank instead of showing the 0 that `preset` falls
    // back to.
    this.timeTxt.string = listOn(this.dropDownTime).hasInited() ? timeText(minutes) : '';
    this.dropDownTime.active = false;
  }

  /**
   * A refusal shows nothing. A success leads on, but not over a match or a room. Where nobody answered, the list shows what has
   * come of it.
   */
  private async create(): Promise<void> {
    const { form } = this;
    // Asked again at the tap, because the button's look can be up to a second old. Only a locked
    // kind has somewhere to lead; one that cannot be paid for or read just ends here.
    if (!form.canCreate()) {
      if (this.locked.active) veltro.gui.open(UIID.BuyVIP);
      return;
    }
    const order = [this.roomTime, Number(form.CurConfig?.id), this.nameIpt.string, this.roomType] as const;
    const answer = form.tournamentCreate(...order);
    void stayWhilePaying(this);
    // Folds three outcomes into one value: `Success`, the code of a refusal, or undefined when no
    // server answered.
    const code: unknown = await answer.then(() => ApiCode.Success).catch((refusal) => refusal);
    const isCreated = code === ApiCode.Success;
    const isRefused = !isCreated && code !== undefined;
    // `isSeated` is asked after the wait, since a match or a room may have been entered in the
    // meantime.
    if (isRefused || isSeated()) return;
    veltro.gui.open(UIID.RaceHostRoomList);
    // An unanswered order leaves the form open below the list, so the player can return to it and
    // try again.
    if (!isCreated) return;
    veltro.gui.remove(UIID.RaceRoomList);
    veltro.gui.remove(UIID.RaceRoomCreate);
  }
}
