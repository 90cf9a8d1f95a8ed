/*
 * Drives the dialogs for creating and joining private and VIP rooms through the interface, against
 * a scripted HTTP client. A test opens screens, taps or types, and then compares the requests
 * sent, the toasts and the open screens, which stand in the order of opening. The hook below
 * scripts the answers of a successful entry. A test then changes a single route, by holding its
 * reply, refusing it or dropping it, to reach the late and failing paths.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  openScreen,
  openScreens,
  paramsOf,
  run,
  tap,
  tapOn,
  textOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { roomRecord } from '../rooms.fixture';

let net: Scripted;
const roomParams = () => paramsOf(UIID.RoomView);

beforeEach(async () => {
  net = await startScripted();
  usePlainScreens(UIID.RoomView, UIID.VIP, UIID.BuyVIP, UIID.ShopQuick);
  net.http
    .reply('/seat/userRoomInfo', {})
    .reply('/game/room/create', { roomId: '123456' })
    .reply('/seat/join', { roomId: '123456', entranceId: '40004' });
});

describe('creating a private room', () => {
  it('makes one room of the chosen kind, however often START is tapped, and hands the friend on', async () => {
    // The held reply keeps the first attempt pending, so the second tap on START falls in the
    // middle of it.
    const seats = net.http.hold('/seat/join');
    await openScreen(UIID.PrivacyCreateDialog, { invite: '8' });
    // Four players and classic are not the toggles checked at first, so entrance 40004 with
    // gameMode 0 shows that both choices reach the request. Left alone, the dialog asks for 40001
    // with gameMode 2.
    for (const control of ['peopleTog4', 'classicTog', 'confirmBtn', 'confirmBtn']) await tapOn(control);
    seats[0]?.({ roomId: '123456', entranceId: '40004' });
    await run(0.3);
    // The exact list also fails when a second room is asked for.
    expect(net.http.sentTo('/game/room/create')).toEqual([
      { entranceId: '40004', gameMode: 0, gameType: 3, imGroupId: '' },
    ]);
    expect([openScreens(), roomParams()]).toEqual([
      ['RoomView'],
      { roomId: '123456', entranceId: '40004', invite: '8' },
    ]);
  });

  it('stays usable after a refused seat', async () => {
    net.http.refuse('/seat/join', 1, 'No seat');
    await openScreen(UIID.PrivacyCreateDialog);
    // Both taps send a request, because the refusal of the first leaves the dialog ready for
    // another try.
    for (const _ of [1, 2]) await tapOn('confirmBtn');
    expect([toasts(), openScreens()]).toEqual([['No seat'], ['PrivacyCreateDialog']]);
    const choice = { entranceId: '40001', gameMode: 2 };
    expect(net.http.sentTo('/game/room/create')).toMatchObject([choice, choice]);
  });

  it('makes one room also when it was closed and opened again meanwhile, and can be tried again', async () => {
    // Held replies gather in `answers`, one for each request, so its length tells how many rooms
    // have been asked for.
    const answers = net.http.hold('/game/room/create');
    await openScreen(UIID.PrivacyCreateDialog);
    for (const button of ['confirmBtn', 'closeBtn']) await tapOn(button);
    await openScreen(UIID.PrivacyCreateDialog);
    await tapOn('confirmBtn');
    // The dialog opened anew must know of the attempt that the closed one began, or a second room
    // would be made.
    expect(answers).toHaveLength(1);
    // An answer without a room id ends the attempt. Only then does the next tap send the request
    // that becomes `answers[1]`.
    answers[0]?.();
    await run(0.3);
    await tapOn('confirmBtn');
    answers[1]?.({ roomId: '123456' });
    await run(0.3);
    expect(openScreens()).toEqual(['RoomView']);
  });
});

// Each row holds the words for the title, what the player does while the seat is awaited, and the
// screens that must be open at the end.
it.each([
  ['begun an offline match, which goes on', () => openScreen(UIID.LofRoom), ['VIP', 'LofRoom']],
  ['closed the dialog', () => tapOn('closeBtn'), ['VIP']],
])('a room that was long in coming is given up by one who has %s', async (_, goOn, screens) => {
  usePlainScreens(UIID.LofRoom);
  net.http.reply('/game/room/leave');
  const seats = net.http.hold('/seat/join');
  await openScreen(UIID.VIP);
  await openScreen(UIID.PrivacyCreateDialog);
  await tapOn('confirmBtn');
  // This has to come before the seat is answered. The room already exists on the server by then,
  // so it must be left explicitly with its id.
  await goOn();
  seats[0]?.({ roomId: '123456', entranceId: '40004' });
  await run(0.3);
  expect([openScreens(), net.http.sentTo('/game/room/leave')]).toMatchObject([screens, [{ roomId: '123456' }]]);
});

describe('setting up a VIP room', () => {
  // Runs after the outer hook, so the membership and the coins are set on a freshly started client
  // and before the dialogs open.
  beforeEach(async () => {
    ModelLocator.user.extraInfo.vipType = 1;
    Monetary.Ins.coin = 60_000;
    await openScreen(UIID.VIP);
    await openScreen(UIID.CreateRoom);
  });

  it('sends one who is no member to the offer', async () => {
    // The membership lapses while the dialog is already open, so the check has to happen at the
    // tap.
    ModelLocator.user.extraInfo.vipType = 0;
    await tapOn('confirmBtn');
    expect([openScreens().at(-1), net.http.requests]).toEqual(['BuyVIP', []]);
  });

  it('steps through the stakes, and takes only one that the player can pay', async () => {
    // Five steps are enough to reach the highest stake, where the button turns grey.
    for (let step = 0; step < 5; step++) await tapOn('addBtn', 0.1);
    expect([textOf('priceTxt'), findNode('addBtn').grey]).toEqual(['1M Gold', true]);
    await tapOn('confirmBtn');
    expect(openScreens().at(-1)).toBe('ShopQuick');
    // The shop lies over the dialog and has to go before the dialog is used again.
    veltro.gui.remove(UIID.ShopQuick);
    // Three steps down from 1M lead to entrance 30002, which 60,000 coins can pay. The list below
    // holds that request alone, so the try at 1M sent none.
    for (const control of ['subBtn', 'subBtn', 'subBtn', 'confirmBtn']) await tapOn(control);
    expect([net.http.sentTo('/game/room/create'), openScreens()]).toMatchObject([
      [{ entranceId: '30002', gameType: 2 }],
      ['RoomView'],
    ]);
  });

  it('is repeated when no answer comes, which leaves the way out free', async () => {
    net.http.drop('/game/room/create');
    await tapOn('confirmBtn', 0.7);
    // No wait screen may block the player between the attempts, and both dialogs are still there
    // to be closed.
    expect([veltro.gui.notify.waitOpened, toasts().length, openScreens()]).toEqual([false, 1, ['VIP', 'CreateRoom']]);
    // Nothing is tapped after this, so the room can only come from a repeat that the client makes
    // by itself.
    net.http.reply('/game/room/create', { roomId: '12345' });
    await run(1.5);
    expect(openScreens()).toEqual(['RoomView']);
  });
});

// A private room's code has six characters and a VIP room's has five. The same tests run for both
// dialogs.
describe.each([
  { opener: UIID.PrivacyCreateDialog, dialog: UIID.PrivacyJoin, code: '123456' },
  { opener: UIID.VIP, dialog: UIID.JoinRoom, code: '12345' },
] as const)('joining by the code $code', ({ opener, dialog, code }) => {
  beforeEach(async () => {
    await openScreen(opener);
    await openScreen(dialog);
  });

  // The entrance in the room's record decides which table and stake the dialog checks before it
  // asks for a seat.
  async function join(entranceId: string): Promise<void> {
    net.http.reply('/seat/room/info', roomRecord({ entranceId }));
    await tapOn('confirmBtn');
  }

  it('needs just so many characters, a known table and its stake; then both screens give way', async () => {
    const isGrey = (typed: string) => {
      typeInto('codeIpt', typed);
      return findNode('confirmBtn').grey;
    };
    // For 12345 these are 2345, 123450 and 12345: one too short, one too long and one that fits.
    expect([code.slice(1), `${code}0`, code].map(isGrey)).toEqual([true, true, false]);
    Monetary.Ins.coin = 5000;
    // The unknown table 99 gives the one toast, and 30002 costs more than 5000 coins and opens the
    // shop. Neither may ask for a seat.
    await join('99');
    await join('30002');
    expect([toasts().length, openScreens().at(-1), net.http.sentTo('/seat/join')]).toEqual([1, 'ShopQuick', []]);
    veltro.gui.remove(UIID.ShopQuick);
    await join('30001');
    // The entrance is the one in the seat's answer, 40004, and not the 30001 of the room's record.
    expect([openScreens(), roomParams()]).toEqual([['RoomView'], { roomId: code, entranceId: '40004' }]);
  });

  it('shows a refusal once and stays; a tap outside closes it alone', async () => {
    net.http.refuse('/seat/room/info', 40004, 'No such room');
    typeInto('codeIpt', code);
    await tapOn('confirmBtn');
    expect([toasts(), openScreens().length]).toEqual([['No such room'], 2]);
    // The point lies outside the upper dialog. Only that one closes, and its opener stays.
    tap({ x: 360, y: 100 });
    await run(0.4);
    expect(openScreens()).toEqual([UIID[opener]]);
  });
});
