/*
 * Gallery stories that open the two recommendation pop-ups with fixed data. The offers are built
 * from entrance ids, so the cards show kinds taken from the game's own tables.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { kindOfEntrance, LEVEL_UP } from './recommend.fixture';

const offer = (...entrances: number[]) => ({ gameAry: entrances.map(kindOfEntrance) });

export default {
  classicAndMagic: (stage) => stage.open(UIID.GuidePlayRecommend, offer(10006, 12001)),
  goldRushAndRank: (stage) => stage.open(UIID.GuidePlayRecommend, offer(61000, 50001)),
  higherTable: (stage) => stage.open(UIID.GuideEntranceLvUp, LEVEL_UP),
} satisfies Stories;
