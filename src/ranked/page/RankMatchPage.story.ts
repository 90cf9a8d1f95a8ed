/*
 * Sets up the ranked page in the states worth looking at: a first visit, a running streak, the
 * open table of streaks, and a search with and without the tasks over it. Each story signs a
 * player in and prepares the server before the page opens, because the page draws from the record
 * it loads then.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { rankOf } from '@/ui/ranks/ladder';

async function openPage(stage: Stage): Promise<void> {
  // Marks the guide as seen, or it would open over the page, even in the first visit's story.
  veltro.storage.set('FirstOpenRank', '1');
  await stage.open(UIID.Hall, { pageEnum: HallPageType.Rank });
  // The clock shows only once a record with seconds left has arrived.
  await stage.find('timeLeft');
}

async function search(stage: Stage): Promise<void> {
  await stage.signIn({ rank: rankOf(6, 1, 120) });
  stage.reply('/game/match', null);
  await openPage(stage);
  await stage.tap('matchBtn');
  await stage.find('cancelTxt');
  await stage.wait(0.5);
}

export default {
  async firstVisit(stage) {
    await stage.signIn({ nickname: 'Mira' });
    await openPage(stage);
  },

  async onAStreak(stage) {
    const userId = await stage.signIn({ nickname: 'Mira', coin: 48_200, rank: rankOf(3, 2, 3) });
    await stage.server.setRankedRecord(userId, { totalCount: 128, winCount: 83, winStreakCount: 4 }, 3);
    // Without free matches the button can show its fee.
    await stage.server.setFreeMatches(userId, 0);
    await openPage(stage);
    await stage.wait(2);
  },

  async streakTip(stage) {
    const userId = await stage.signIn({ rank: rankOf(4, 5, 5) });
    await stage.server.setRankedRecord(userId, { totalCount: 12, winCount: 9, winStreakCount: 7 });
    await openPage(stage);
    // The bubble takes no tap until it has come to rest.
    await stage.wait(2);
    await stage.tap('extraWinStreakBtn');
  },

  searching: search,
  async searchingBesideTasks(stage) {
    await search(stage);
    await stage.open(UIID.TaskView);
    await stage.wait(1);
  },
} satisfies Stories;
