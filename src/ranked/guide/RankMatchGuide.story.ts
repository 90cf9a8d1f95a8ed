/*
 * Shows the guide to the gallery at each of its three steps, by opening it and tapping onward
 * zero, one or two times.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Utils } from '@/framework/utils/Utils';
import { UIID } from '@/model/UIID';

const afterTurns = (turns: number) => async (stage: Stage) => {
  // A mirrored guide starts on its last page, so onward is to the left.
  const onward = Utils.Tool.isMirrorLayoutByLanguage(stage.language) ? 'leftBtn' : 'rightBtn';
  await stage.open(UIID.RankMatchGuide);
  for (let turn = 0; turn < turns; turn++) await stage.tap(onward);
};

export default { duel: afterTurns(0), climb: afterTurns(1), treasure: afterTurns(2) } satisfies Stories;
