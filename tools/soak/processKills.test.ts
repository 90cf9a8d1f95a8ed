/** A real server process is killed at work: each gift was paid for and delivered, or neither, and what was answered stands. */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { ServerProcess } from '@standins/server/testing/ServerProcess';
import { expect, onTestFinished } from 'vitest';
import { ApiCode, type ApiPath, type ReplyOf, type RequestOf } from '@/net/api/Api';
import { Region } from '@/net/api/friends';
import { rounds } from './rounds';

const KILLS = 3;
const LIFE_MS = { least: 50, most: 1000 };
const SENDERS = 6;
const PURSE = 10_000_000;
/**
 * The check after each kill multiplies by this price, so it has to be what the server charges.
 */
const ROSE = { giftId: '100001', price: 50 };

rounds({ full: 12, sample: 1 }, async (round) => {
  const server = new ServerProcess();
  // Registered before the start, so that a server which fails to start is disposed of too.
  onTestFinished(() => server.dispose());
  await server.start();
  const ana = await server.controls.createAccount('ana', { coin: PURSE });
  const bo = await server.controls.createAccount('bo');

  /** Gives nothing when the connection is cut. */
  async function call<P extends ApiPath>(path: P, body: Partial<RequestOf<P>>): Promise<ReplyOf<P> | undefined> {
    const request = { method: 'POST', headers: { 'x-token': ana.token }, body: JSON.stringify(body) };
    const url = `http://127.0.0.1:${server.apiPort}${path}`;
    const answer = await fetch(url, request)
      .then((response) => response.json())
      .catch(() => undefined);
    if (answer) expect(answer, path).toMatchObject({ code: ApiCode.Success });
    return answer?.data;
  }

  let [asked, answered] = [0, 0];
  // A gift is counted as asked before the call and as answered after it, so each sender ends with
  // one gift whose fate is unknown. Six senders leave 6 of these after the first kill and 18 after
  // the third.
  async function sendUntilCutOff(): Promise<void> {
    asked++;
    if (!(await call('/gift/sendGift', { giftId: ROSE.giftId, receiverId: bo.userId, giftNum: 1 }))) return;
    answered++;
    await sendUntilCutOff();
  }

  for (let kill = 0; kill < KILLS; kill++) {
    const senders = Array.from({ length: SENDERS }, sendUntilCutOff);
    await sleep(round.chance.between(LIFE_MS.least, LIFE_MS.most));
    await server.stop('SIGKILL');
    // Each sender must have been cut off before the restart. One still running would go on sending
    // to the new process, and the counts would change during the checks.
    await Promise.all(senders);
    if (existsSync(join(server.dataDir, 'server.json.draft'))) round.count('saves cut off');
    round.count('kills');
    round.note(`a kill, after ${asked} gifts, of which ${answered} were answered`);

    await server.start();
    const { coin } = await server.controls.account(ana.userId);
    // This uses the token from before the kill, so the login has to survive as well.
    const card = await call('/user/profile/getUserInfoCard', {
      viewedUserId: bo.userId,
      loadingRegions: [Region.Gifts],
    });
    const roses = card?.userGiftInfo?.giftStatsList?.find(({ giftId }) => giftId === ROSE.giftId)?.totalCount;
    // With 120 roses delivered, exactly 6,000 coins must be gone. Any other sum means that one
    // half of a gift was kept without the other.
    expect(PURSE - coin, 'the price of what was delivered').toBe(Number(roses) * ROSE.price);
    // A gift under way at the kill may have been kept or lost, so the number has a range and not
    // one right value.
    expect(roses, 'the gifts that were answered').toBeGreaterThanOrEqual(answered);
    expect(roses, 'the gifts that were asked for').toBeLessThanOrEqual(asked);
  }
  round.count('gifts answered', answered);
});
