/*
 * Checks the keeper of the cards by the notices it sends, and the card views by the texts and open
 * screens that a player would meet. The keeper is tested alone, while the views run in a UI that
 * is started afresh before each test. Time moves on through run, so the waits below are tied to
 * the lengths of the animations.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { Card } from '@/model/wire/ludo';
import { hearNotices } from '@/net/testing/spies';
import { findNodes, openScreen, openScreens, run, startUi, tap, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { LudoRoundEventMgr } from './LudoRoundEventMgr';

const {
  APP_ROUND_EVENT_REFRESH: REFRESH,
  APP_ROUND_EVENT_REMOVE: REMOVE,
  APP_ROUND_EVENT_CREATE: CREATE,
} = Notices.RoundEvent;
const {
  APP_ROUND_EVENT_TRIGGERED: TRIGGERED,
  APP_ROUND_EVENT_TRIGGERED_CHESS: TAKEN,
  APP_ROUND_EVENT_SHOW: SHOW,
} = Notices.RoundEvent;

const card = (eventId: number, gridIndex: number): Card => ({ eventId, areaColor: 'RED', gridIndex });

beforeEach(() => startUi());

describe('the keeper of the cards', () => {
  it('clears the board before it lays new cards', () => {
    const keeper = new LudoRoundEventMgr();
    keeper.replaceRoundEvents([card(1001, 1), card(1002, 3)]);
    // Listening starts after the first deal, so that deal's own notices stay out of the expected
    // list.
    const heard = hearNotices();
    keeper.replaceRoundEvents([card(1005, 4)]);
    expect(heard).toEqual([[REFRESH], [REMOVE, card(1001, 1)], [REMOVE, card(1002, 3)], [CREATE, card(1005, 4)]]);
  });

  it('takes the first card of a triggered cell, whatever its event, and drops a trigger on a bare cell', () => {
    const keeper = new LudoRoundEventMgr();
    keeper.replaceRoundEvents([card(1001, 0), card(1002, 0)]);
    const heard = hearNotices();
    keeper.triggerRoundEvent({ areaColor: 'BLUE', gridIndex: 0 });
    // This trigger names neither colour nor index, yet it is expected to hit the RED cell 0. Both
    // cards lie there, and the first goes although the trigger names the second one's event.
    keeper.triggerRoundEvent({ eventId: 1002, sitNo: 2 });
    expect(heard).toEqual([
      [TRIGGERED, { eventId: 1002, sitNo: 2 }],
      [TAKEN, card(1001, 0)],
    ]);
    expect(keeper.events).toEqual([card(1002, 0)]);
  });
});

describe('the card views', () => {
  it("list a table's events, each with its details, and say once that the list has closed", async () => {
    const heard = hearNotices();
    await openScreen(UIID.RoundEvent, { pid: '62001' });
    await run(0.3);
    expect(findNodes('nameTxt').map(textOf)).toEqual(['Perfect Roll', 'Lucky Steps', 'Power Surge']);
    // The second card starts to turn at 0.08 s and takes 0.2 s, so it is due to be fully open at
    // 0.28 s, before the 0.3 s wait ends.
    await tapOn(findNodes('detailBtn')[1] ?? 'a second card');
    expect(textOf('descTxt')).toBe('Move forward 1~6 steps');
    await tapOn('closeBtn');
    expect(openScreens()).toEqual(['RoundEvent']);
    tap({ x: 20, y: 20 });
    await run(0.3);
    expect([openScreens(), heard.filter(([name]) => name === SHOW).length]).toEqual([[], 1]);
  });

  it.each([
    [4, 'Move forward by 4'],
    [0, 'Move forward by {0}'],
  ])('turn over a card of value %i, and are gone within 2 s', async (eventVariableValue, words) => {
    await openScreen(UIID.RoundEventCard, { eventId: 1005, eventVariableValue });
    await run(1.2);
    expect(textsOf('brand')).toEqual(['Lucky Steps', words]);
    // The card is gone by 1.75 s, ahead of the 2 s timer, so it is the end of the animation that
    // closes it here.
    await run(0.55);
    expect(openScreens()).toEqual([]);
  });
});
