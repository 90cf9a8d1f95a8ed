/*
 * Checks the proxy that holds the player's collectibles, on its own and against scripted replies.
 * One part covers the cached list of a class and its versions, the other the wearing of an item,
 * which is shown before the server agrees and taken back if it refuses. Sign-outs in the middle of
 * a request run through both, because a late reply must not touch the next account.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { Id } from '@/net/api/common';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import type { ScriptedHttp } from '@/net/testing/ScriptedHttp';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { run, startUi, toasts } from '@/ui/testing/startUi';
import { CollectsProxy, GiftRecordType } from './CollectsProxy';

const { Dice } = CollectType;
const LIST = '/user/backpack/listHonor';
const EQUIP = '/user/backpack/equipHonor';
const [CLASSIC, RUBY, SAPPHIRE] = [103000, 103001, 103002];

/**
 * A list of three dice in which the classic one is worn, so that is what a refused change has to
 * fall back on.
 */
const listAt = (version: Id) => ({
  version,
  userHonor: [CLASSIC, RUBY, SAPPHIRE].map((propId) => ({ propId, isWear: propId === CLASSIC })),
});

let http: ScriptedHttp;
let collects: CollectsProxy;

beforeEach(async () => {
  await startUi();
  http = scriptedNet().http;
  collects = new CollectsProxy();
  Apps.facade.registerProxy(collects);
});

describe('the list of a class', () => {
  it('is kept at any first version, and replaced only by another one', async () => {
    http.reply(LIST, listAt(0));
    // The twin joins the request in flight and the third call finds the list held, so one request
    // serves all three. Version 0 is also what is sent when nothing is held, yet the list is kept.
    const [first, twin] = await Promise.all([collects.honorList(Dice), collects.honorList(Dice)]);
    expect([twin, await collects.honorList(Dice)].map((list) => list === first)).toEqual([true, true]);
    expect(http.sentTo(LIST)).toEqual([{ propClass: Dice, version: '0' }]);

    // The same version as a string: 0 and '0' count as equal, so there is nothing newer.
    http.reply(LIST, listAt('0'));
    await expect(collects.honorList(Dice, true)).rejects.toBe('');
    expect(await collects.honorList(Dice, true, true)).toBe(first);
    // A failed refresh rejects with the same empty words as an unchanged list, and no toast
    // appears for either.
    http.refuse(LIST, 500, 'Busy');
    await expect(collects.honorList(Dice, true)).rejects.toBe('');
    http.reply(LIST, listAt(7));
    expect(await collects.honorList(Dice, true)).toBe(collects.maps[Dice]);
    expect([collects.maps[Dice]?.version, toasts()]).toEqual([7, []]);
  });

  it('does not reach the next account when it arrives after a sign-out', async () => {
    const replies = http.hold(LIST);
    const asked = collects.honorList(Dice);
    forgetAccount();
    // The reply is written into the maps object taken when the request began, which the sign-out
    // has since replaced.
    replies[0]?.(listAt(3));
    await asked;
    expect(collects.maps).toEqual({});
  });
});

describe('wearing an item', () => {
  // The three places that must agree on the worn item: the list, the user model and the device's
  // storage.
  const worn = () => [
    collects.maps[Dice]?.userHonor.find(({ isWear }) => isWear)?.propId,
    ModelLocator.user.diceEquip,
    Number(veltro.storage.get('diceEquip')),
  ];

  beforeEach(() => {
    collects.maps[Dice] = listAt(1);
  });

  it('shows at once, and is undone with the message of a refusal', async () => {
    http.refuse(EQUIP, 409, 'Not yours');
    const wearing = collects.wear(Dice, RUBY);
    // Checked before anything is awaited, so the change cannot have waited for the server.
    expect(worn()).toEqual([RUBY, RUBY, RUBY]);
    expect(await wearing).toBe(false);
    await run(0.1);
    expect([worn(), toasts()]).toEqual([[CLASSIC, CLASSIC, CLASSIC], ['Not yours']]);
  });

  // The outcome is the latest change that was accepted. If ruby is accepted and sapphire refused,
  // it ends on ruby; if both are refused, on the classic one worn before.
  it.each([
    { accepted: [RUBY], ends: RUBY },
    { accepted: [SAPPHIRE], ends: SAPPHIRE },
    { accepted: [], ends: CLASSIC },
  ])('of two quick changes, ends on $ends when the server accepts $accepted', async ({ accepted, ends }) => {
    const wear = (propId: number) => {
      // Scripted right before each call, so that each change gets its own answer although both are
      // under way together.
      if (accepted.some((id) => id === propId)) http.reply(EQUIP);
      else http.refuse(EQUIP, 409);
      return collects.wear(Dice, propId);
    };
    await Promise.all([wear(RUBY), wear(SAPPHIRE)]);
    expect(worn()).toEqual([ends, ends, ends]);
  });

  it('never falls back on the item of an account that signed out in mid-change', async () => {
    const replies = http.hold(EQUIP);
    const former = collects.wear(Dice, RUBY);
    forgetAccount();
    // The next account gets its own list, from which the item to fall back on is taken.
    collects.maps[Dice] = listAt(1);
    http.refuse(EQUIP, 409);
    const refused = collects.wear(Dice, SAPPHIRE);
    // The former account's ruby is accepted only now, after the sign-out. It must not become the
    // fallback of the refused sapphire.
    replies[0]?.();
    await Promise.all([former, refused]);
    expect(worn()).toEqual([CLASSIC, CLASSIC, CLASSIC]);
  });
});

it('sends a friend as a number, and no cursor for the first page of gift records', async () => {
  http.reply('/user/backpack/propRecord', []).refuse('/user/backpack/sendFragment', 409, 'None to spare');
  // A latestId of 0 means no row to continue from and is left out of the request, as the params
  // below show.
  await collects.honorPropRecord(GiftRecordType.Sent, 9, 0);
  await expect(collects.honorSendFragment(RUBY, '1000002')).rejects.toBe('None to spare');
  expect(http.requests.map(({ params }) => params)).toEqual([
    { type: 2, limit: 9 },
    { propId: RUBY, receiveUserId: 1000002 },
  ]);
});
