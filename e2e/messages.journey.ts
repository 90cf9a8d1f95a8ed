import type { Game } from './support/Game';
import { expect, test } from './support/journey';

declare const Apps: typeof import('@/model/Apps').Apps;

const AMIRA = '9000001';

/** The last words and the unread count of each conversation, after the two fixed rows. */
const conversations = (game: Game) =>
  game.page.evaluate(() =>
    Apps.chatProxy
      .getMessageListData()
      .slice(2)
      .map(({ data }) => [data.content, data.redNum]),
  );

test('private messages outlive a reload whose request for the partners fails', async ({ game, server }) => {
  const userId = await game.signIn();

  for (const text of ['Good game!', 'Again? 🎲']) await server.controls.sayTo(AMIRA, userId, text);
  await expect.poll(() => conversations(game)).toEqual([['Again? 🎲', 2]]);

  const requests = async () => (await server.controls.requests('/friend/listByUserIds')).length;
  const earlier = await requests();
  // With the socket silent, only the device can supply them.
  await server.controls.silence(userId);
  await server.controls.failPath('/friend/listByUserIds');
  await game.reload();
  await expect.poll(requests).toBeGreaterThan(earlier + 1);
  expect(await conversations(game)).toEqual([['Again? 🎲', 2]]);
});
