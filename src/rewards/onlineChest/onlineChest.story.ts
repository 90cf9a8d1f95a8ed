/*
 * Shows the online chest pop-up before and at the end of the first stage, which lasts 300 seconds.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

const onlineFor = (seconds: number) => async (stage: Stage) => {
  // Added before opening, so the record the pop-up asks for includes it.
  await stage.server.addOnlineTime(await stage.signIn(), seconds);
  await stage.open(UIID.OnLineReward);
  await stage.find('OnLineRewardItem');
};

export default { waiting: onlineFor(200), ready: onlineFor(300) } satisfies Stories;
