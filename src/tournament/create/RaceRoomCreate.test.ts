/*
 * Drives the creation form through taps against a scripted server and checks what was sent, which
 * screens are open and which toasts appeared. Answers can be held back, which lets a test act
 * while a creation is under way: tap twice, close the form, change the account or enter a match.
 * `openForm` sets the kinds on offer; the rest starts afresh before each test.
 */
import { TOURNAMENT_KINDS } from '@standins/server/tournament/kinds';
import { beforeEach, expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { TournamentConfigEntry } from '@/net/api/tournament';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';

/**
 * The full path, because other screens may be open at the same time.
 */
const CREATE = 'RaceRoomCreate/container/createBtn';
let net: Scripted;

// The balances are set so that the first kind can be paid for. The ticket count starts at 0 and
// comes from the server as the text '1', which shows that the form fetches and converts it.
beforeEach(async () => {
  net = await startScripted();
  Object.assign(Monetary.Ins, { coin: 500, diamond: 0, raceOpenTicket: 0 });
  net.http.reply('/user/backpack/getProp', { propNum: '1' });
  for (const list of ['/tournament/queryRoom', '/tournament/queryCreated'] as const) net.http.reply(list, {});
});

/**
 * The changes apply to all kinds, so a test sees them whichever kind it steps to.
 */
function openForm(changes: Partial<TournamentConfigEntry> = {}): Promise<void> {
  const kinds = TOURNAMENT_KINDS.map((kind) => ({ ...kind, ...changes }));
  net.http.reply('/support/bizCfg/getTournamentConfig', kinds);
  return openScreen(UIID.RaceRoomCreate);
}

const created = () => net.http.sentTo('/tournament/create');
const choices = () => ['nameIpt/Text', 'typeTxt', 'timeTxt'].map(textOf);

test('sends what was typed and chosen, once for a double tap, stays meanwhile, and leads to the created list', async () => {
  await openScreen(UIID.RaceRoomList);
  await openForm();
  expect(choices()).toEqual(['', 'Public (anyone can join)', '10 mins']);
  typeInto('nameIpt', 'Mine');
  for (const path of ['rectTypeBtn', 'dropDownType/Item_1', 'rectTimeBtn', 'dropDownTime/Item_2', 'rectTimeBtn'])
    await tapOn(path);
  // With `Item_2` chosen, the chosen look is on the bottom item and not on the top one.
  expect(['Up', 'Nor', 'Down', 'DownOn', 'UpOn'].map((look) => findNodes(look).length)).toEqual([1, 1, 1, 1, 0]);
  await tapOn('rectTimeBtn');
  // The first attempt is refused: it has to leave the form open, show no toast and allow another
  // try.
  net.http.refuse('/tournament/create', 81003, 'Not shown');
  await tapOn(CREATE);
  const answers = net.http.hold('/tournament/create');
  // While the answer is held, the second tap must join the creation under way and the close button
  // must have no effect.
  for (const button of [CREATE, CREATE, 'RaceRoomCreate/closeBtn']) await tapOn(button);
  expect(openScreens()).toEqual(['RaceRoomList', 'RaceRoomCreate']);
  answers[0]?.();
  await run(0.3);
  // Two orders are expected, the refused one and a single one for the double tap. The 60 minutes
  // come from `Item_2`.
  const sent = { tournamentId: 1001, tournamentRoomName: 'Mine', type: 1, recruitmentTime: 60 };
  expect([created(), toasts(), openScreens()]).toMatchObject([[sent, sent], [], ['RaceHostRoomList']]);
});

// With no answer it is unknown whether the tournament exists, so the list opens but the form stays
// below it.
test('says that no answer came, and shows over the form whether there is a tournament', async () => {
  await openForm();
  net.http.drop('/tournament/create');
  await tapOn(CREATE);
  expect([toasts(), openScreens()]).toEqual([
    [expect.stringContaining('unstable')],
    ['RaceRoomCreate', 'RaceHostRoomList'],
  ]);
});

// The second form draws its own random name, so its order may differ from the first. It must still
// share the pending creation and not send another.
test('creates one tournament also when the form has gone and was opened again meanwhile', async () => {
  const answers = net.http.hold('/tournament/create');
  await openForm();
  for (const button of ['addBtn', CREATE]) await tapOn(button);
  veltro.gui.remove(UIID.RaceRoomCreate);
  await openForm();
  for (const button of ['addBtn', CREATE]) await tapOn(button);
  answers[0]?.();
  await run(0.3);
  expect([created().length, openScreens()]).toEqual([1, ['RaceHostRoomList']]);
});

test('opens no list for the next player, over a match that has begun or over a room', async () => {
  usePlainScreens(UIID.RoomView);
  const answers = net.http.hold('/tournament/create');
  // What happens between the tap and the answer, and the screens that may be open afterwards.
  // `RaceHostRoomList` must be in none of them.
  for (const [goOn, screens] of [
    [forgetAccount, []],
    [() => openScreen(UIID.Ludo), ['Ludo']],
    [() => openScreen(UIID.RoomView, { roomId: '1', entranceId: '40001' }), ['RoomView']],
  ] as const) {
    veltro.gui.clear();
    await openForm();
    await tapOn(CREATE);
    veltro.gui.remove(UIID.RaceRoomCreate);
    await goOn();
    answers.at(-1)?.();
    await run(0.3);
    expect(openScreens()).toEqual(screens);
  }
  // Each round had to send its own order. A creation left over from the round before would have
  // swallowed the next one and given fewer than 3.
  expect(answers).toHaveLength(3);
});

// The first reload has no kind yet and fetches again. The second finds one on show and must not
// reset the typed name or the 60 minutes.
test('a form that opened empty says why, fills when the line is back, and then keeps what was chosen', async () => {
  net.http.drop('/support/bizCfg/getTournamentConfig');
  await openScreen(UIID.RaceRoomCreate);
  expect([toasts(), textOf('timeTxt')]).toEqual([[expect.stringContaining('unstable')], '']);
  net.http.reply('/support/bizCfg/getTournamentConfig', TOURNAMENT_KINDS);
  await veltro.gui.reload();
  typeInto('nameIpt', 'Mine');
  await tapOn('rectTimeBtn');
  await tapOn('dropDownTime/Item_2');
  await veltro.gui.reload();
  expect(choices()).toEqual(['Mine', 'Public (anyone can join)', '60 mins']);
});

test('steps round the kinds, with their defaults, costs and lock', async () => {
  await openForm({ mode: '[1,2]', createRewardType: 2 });
  await tapOn('addBtn');
  expect(choices()).toEqual([expect.stringMatching(/^Tournament\d{1,4}$/), 'Public (anyone can join)', '30 mins']);
  expect([Monetary.Ins.raceOpenTicket, isVisible('layoutTicket'), isVisible('createBtnOff')]).toEqual([1, true, false]);
  // From the second kind, one step back reaches the first and the next wraps round to the last.
  // The player cannot pay for that one, so the tap sends nothing.
  for (const _step of [1, 2]) await tapOn('removeBtn');
  await tapOn(CREATE);
  expect([isVisible('winRewardTypeDia'), isVisible('createBtnOff'), created()]).toEqual([true, true, []]);
  await tapOn('removeBtn');
  expect([textOf('locked'), textOf('createBtn')]).toEqual(['VIP only', 'Unlock Now']);
  await tapOn(CREATE);
  expect(openScreens()).toEqual(['RaceRoomCreate', 'BuyVIP']);
  // Nothing tells the form of the membership; its refresh, once a second, has to notice it.
  ModelLocator.user.extraInfo.vipType = 1;
  await run(1);
  expect(isVisible('locked')).toBe(false);
});

// The first kind can be created when unchanged, so here the changed field is what blocks it. With
// `isOpen` 0 no kind is offered at all, and the form stays empty.
test.each([{ reward: '7' }, { mode: '[2' }, { recruitTime: '["soon"]' }, { isOpen: 0 }])(
  'a kind with %j cannot be created',
  async (changes) => {
    await openForm(changes);
    await tapOn(CREATE);
    expect(created()).toEqual([]);
    expect(textOf('RaceRoomCreate')).not.toMatch(/NaN|undefined/);
  },
);
