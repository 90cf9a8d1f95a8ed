/** One account roams and signs out, and the next roams on the same device: no screen shows anything of the first. */
import { DEVICE } from '@standins/server/features/login';
import { expect } from 'vitest';
import { Component, director, Node } from '@/engine';
import { run, runUntil } from '@/engine/testing/stage';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { ChatUtility } from '@/social/chat/ChatUtility';
import { arriveAt, isShown, type Session } from '@/startup/testing/launchClient';
import { HorseRaceLamp } from '@/ui/marquee/HorseRaceLamp';
import { tapOn, textsOf, toasts } from '@/ui/testing/startUi';
import { expectTheSameBooks } from './books';
import { Monkey } from './Monkey';
import { type Round, rounds } from './rounds';
import { launchVeteran } from './somePlayer';

const MOVES = 120;
/** Short enough to be left of any name that is cut to fit. */
const MARK = 'Qx';

/** All that the first account is told has the mark in it: its own name, everyone else's, and its letters. */
function markEveryone({ server, controls, userId }: Session): void {
  const others = server.accounts.all().filter(({ host }) => !host);
  for (const account of others) account.nickname = MARK + account.nickname;
  for (const { userId: sender } of others.slice(0, 3)) controls.sayTo(sender, userId, `${MARK}, for your eyes only`);
}

/** Each marked text in and below a record, by its path. What is in the scene is judged by what it shows. */
function* marksIn(
  record: unknown,
  path = '',
  seen = new Set<unknown>(),
): Generator<{ owner: object; key: string; path: string }> {
  if (!(record instanceof Object) || record instanceof Node || record instanceof Component || seen.has(record)) return;
  seen.add(record);
  for (const [key, value] of record instanceof Map ? record : Object.entries(record)) {
    if (typeof value === 'string' && value.includes(MARK)) yield { owner: record, key, path: `${path}.${key}` };
    else yield* marksIn(value, `${path}.${key}`, seen);
  }
}

/** The server forgets the mark, in names and in all it has kept, and so do the caches of what anyone may see. */
function unmark({ server }: Session): void {
  const { globalRankListMap, lastMultiRankAry } = Apps.rankProxy;
  const publicCaches = [ChatUtility.Instance.chatUsersMap, globalRankListMap, lastMultiRankAry];
  for (const { owner, key } of marksIn([server.store, ...publicCaches]))
    Reflect.set(owner, key, Reflect.get(owner, key).replaceAll(MARK, ''));
}

/** What a screen could yet be drawn from. */
function marksKept(): string[] {
  const proxies = Object.fromEntries([...Apps.facade.allProxies()].map((proxy) => [proxy.constructor.name, proxy]));
  return [...marksIn({ ...proxies, ModelLocator, chat: ChatUtility.Instance })].map(({ path }) => path);
}

/** The marquee's news of big wins is for everyone, and a toast stands its time. */
function marksShown(): string[] {
  const news = director.scene.getComponentsInChildren(HorseRaceLamp).flatMap((marquee) => textsOf(marquee));
  return textsOf().filter((text) => text.includes(MARK) && !news.includes(text) && !toasts().includes(text));
}

async function signInAsAnother({ chance }: Round, session: Session): Promise<string> {
  const { server, controls } = session;
  Apps.loginProxy.fullLogout();
  await arriveAt(UIID.Login);
  await run(1);
  unmark(session);
  server.accounts.identify(server.accounts.create(), DEVICE, ModelLocator.deviceIDFA);
  const { userId } = controls.createAccount(ModelLocator.deviceIDFA, { level: chance.pick([3, 50]) });
  await tapOn('playBtn', 0);
  await runUntil(() => ModelLocator.isConnectedServer && isShown(UIID.Hall));
  return userId;
}

rounds({ full: 60, sample: 1 }, async (round) => {
  const session = await launchVeteran(round, { prepare: markEveryone });
  const first = new Monkey(round);
  for (let move = 0; move < MOVES; move++) await first.move();
  await first.goToTheHall();

  round.note('the sign-out');
  const userId = await signInAsAnother(round, session);
  await expectTheSameBooks(session);
  expect(marksKept(), 'what is kept of the last account').toEqual([]);
  const next = new Monkey(round);
  for (let move = 0; move < MOVES && ModelLocator.userId === userId; move++) {
    expect(marksShown(), 'what is left of the last account').toEqual([]);
    await next.move();
  }
  round.count('sign-outs');
});
