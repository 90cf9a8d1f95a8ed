import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type { Card, CardEventTriggerNotifyResp } from '@/model/wire/ludo';

const { RoundEvent } = Notices;

type Cell = Pick<Card, 'areaColor' | 'gridIndex'>;

/** "RED-5". The wire may leave out the first colour and cell 0. */
export const cellNameOf = ({ areaColor = 'RED', gridIndex = 0 }: Cell) => `${areaColor}-${gridIndex}`;

export const isSameCell = (a: Cell, b: Cell): boolean => cellNameOf(a) === cellNameOf(b);

/** Keeps the cards that lie on the board, and tells the board and the seats of every change. */
export class LudoRoundEventMgr {
  events: readonly Card[] = [];

  replaceRoundEvents(cards: readonly Card[] = []): void {
    Apps.facade.sendNotification(RoundEvent.APP_ROUND_EVENT_REFRESH);
    for (const card of this.events) this.removeRoundEvent(card);
    for (const card of cards) this.createRoundEvent(card);
    this.events = cards;
  }

  /** A trigger on a cell without a card is dropped. */
  triggerRoundEvent(trigger: CardEventTriggerNotifyResp): void {
    const card = this.events.find((lying) => isSameCell(lying, trigger));
    if (!card) return;
    this.events = this.events.filter((lying) => lying !== card);
    Apps.facade.sendNotification(RoundEvent.APP_ROUND_EVENT_TRIGGERED, trigger);
    Apps.facade.sendNotification(RoundEvent.APP_ROUND_EVENT_TRIGGERED_CHESS, card);
  }

  createRoundEvent(card: Card): void {
    Apps.facade.sendNotification(RoundEvent.APP_ROUND_EVENT_CREATE, card);
  }

  removeRoundEvent(card: Card): void {
    Apps.facade.sendNotification(RoundEvent.APP_ROUND_EVENT_REMOVE, card);
  }
}
