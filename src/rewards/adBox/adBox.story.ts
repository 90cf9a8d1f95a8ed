/*
 * Shows the advertisement screen with two of six watched and with all six used up, from a scripted
 * record.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

const watched = (finishedAdTimes: number) => async (stage: Stage) => {
  await stage.signIn();
  stage.reply('/task/listAdTask', { finishedAdTimes, totalAdTimes: 6, leftSeconds: 20_000 });
  await stage.open(UIID.WatchAdView);
  await stage.wait(1.1);
};

export default { underWay: watched(2), usedUp: watched(6) } satisfies Stories;
