import { setSubject } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { CardEventTriggerNotifyResp, ThrowDiceNotifyResp } from '@/model/wire/ludo';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { DiceIndex, SIXES_THAT_FORFEIT } from '../../rules/LudoDefine';
import { TypeCardEvent } from '../cards/RoundEventMacro';
import { reportNewcomer } from '../entrance';
import { LudoRoom } from '../LudoRoom';
import { OWN_SEAT } from '../seating';
import type { PlayerViewReflex } from './PlayerViewReflex';
import type { Seat } from './Seat';

const THROW_SOUND = 'audios/game/game_dice';

/** A predicted throw names only the new die; the server's names all that the seat holds. */
type Throw = ThrowDiceNotifyResp & { predict?: true };

/** Throws and re-throws, from the tap or the server's word to the face in the list. */
export class Throwing {
  /** The dice of the current turn that are still to be moved with. */
  diceList: readonly number[] = [];
  reThrowPrice = 0;
  leftReThrowDiceNum = 0;
  maxReThrowNum = 0;
  /** The player's throw has been shown ahead of the server's report of it. */
  hasPredictThrowData = false;
  /** The seats whose next throw is a Lucky Six. */
  private readonly cardMagic6Event = new Set<Seat>();

  constructor(private readonly view: PlayerViewReflex) {}

  clickBtnThrowDice(): void {
    const { game, prompt } = this.view;
    veltro.audio.playEffect(THROW_SOUND);
    prompt.showButtons(false);
    LudoRoom.inst.requestThrowDice();

    const prediction = game.getPredictThrowDiceData();
    if (!prediction) return;
    const { userId, sitNo, predictDiceNum = 0 } = prediction;
    this.serverThrowDiceNotify({ userId, sitNo, diceNum: [predictDiceNum], predict: true });
    game.clearPrefictThrowData();
    this.hasPredictThrowData = true;
  }

  /** Until its die has come to rest, a second tap would pay for the next re-throw, which costs more. */
  clickBtnRethrowDice(): void {
    this.view.rethrowBtn.interactable = false;
    reportNewcomer(FirebaseEventNames.newPlayer_reset_dice);
    LudoRoom.inst.requestReThrowDice();
  }

  serverThrowDiceNotify(thrown: Throw): void {
    const { userId, predict, isReset, leftReThrowDiceNum, reThrowPrice } = thrown;
    if (userId === ModelLocator.userId) {
      if (leftReThrowDiceNum !== undefined) this.setRethrowTerms({ leftReThrowDiceNum, reThrowPrice });
      const isEcho = this.hasPredictThrowData && !predict && !isReset && !this.view.trust.isTrust;
      // After an echo too: a request to throw that the server repeated may have crossed the tap.
      this.view.prompt.hideArrowAnim();
      if (isEcho) return;
    }
    void this.showTouziAnim(thrown);
  }

  refreshDiceList(clientSeat: number, dice: readonly number[] = [], append = false): void {
    const { die } = this.view.seatAt(clientSeat);
    this.diceList = append ? [...die.listed, ...dice] : dice;
    die.showList(this.diceList);
  }

  setRethrowTerms({ reThrowPrice = 0, leftReThrowDiceNum = 0 }): void {
    this.reThrowPrice = reThrowPrice;
    this.leftReThrowDiceNum = leftReThrowDiceNum;
    this.renderRethrowInfo();
  }

  setRethrowActive(visible: boolean): void {
    this.view.rethrowBtn.node.active = visible;
    this.allowRethrow();
    this.renderRethrowInfo();
  }

  /** The button is for another re-throw now, and takes no tap that was meant for the last. */
  allowRethrow(): void {
    setSubject(this.view.rethrowBtn.node, undefined);
    this.view.rethrowBtn.interactable = ModelLocator.isPlayer;
  }

  triggerRoundEvent({ eventId, sitNo }: CardEventTriggerNotifyResp): void {
    if (eventId !== TypeCardEvent.Magic6) return;
    const seat = this.view.seatOf(sitNo);
    this.showMagic6Glow(seat, true);
    this.cardMagic6Event.add(seat);
  }

  /** Unless it is forced, only at a seat that is owed a Lucky Six. */
  showMagic6Glow(seat: Seat, force = false): void {
    if (force || this.cardMagic6Event.delete(seat)) seat.die.showGlow(true);
  }

  hideMagic6Glow(seat: Seat): void {
    seat.die.showGlow(false);
  }

  private renderRethrowInfo(): void {
    this.view.priceTxt.string = String(Math.trunc(this.reThrowPrice));
    this.view.countTxt.string = `${this.leftReThrowDiceNum}/${this.maxReThrowNum}`;
  }

  private async showTouziAnim(thrown: Throw): Promise<void> {
    const { userId, sitNo, diceNum = [], isReset = false } = thrown;
    const { die, clientSeat } = this.view.seatOf(sitNo);
    const value = diceNum.at(-1);
    if (!value) return;
    if (value === DiceIndex.Six) void die.celebrateSix();
    if (userId !== ModelLocator.userId) veltro.audio.playEffect(THROW_SOUND);
    die.setTouziActive(true);
    die.setRethrowTip(isReset);
    if (await die.playing(value)) this.__dicePlayEnd(thrown, clientSeat, value);
  }

  private __dicePlayEnd({ diceNum, predict, isReset }: Throw, clientSeat: number, value: number): void {
    this.view.seatAt(clientSeat).die.setRethrowTip(false);
    this.refreshDiceList(clientSeat, diceNum, predict);
    if (clientSeat !== OWN_SEAT) return;
    this.cheerSixes(value);
    if (isReset) this.allowRethrow();
  }

  private cheerSixes(value: number): void {
    const sixes = this.diceList.filter((die) => die === DiceIndex.Six).length;
    if (sixes === SIXES_THAT_FORFEIT) {
      Apps.facade.sendNotification(Notices.Event.APP_CLOSE_BREATHING_ANIMATION_EVENT, OWN_SEAT);
      veltro.audio.playEffect('audios/game/game_dice_666');
    } else if (value === DiceIndex.Six && sixes < SIXES_THAT_FORFEIT) {
      Apps.facade.sendNotification(Notices.Event.APP_OTHER_SURPRISED_TRICK_EVENT);
      veltro.audio.playEffect('audios/game/game_dice_6');
    }
  }
}
