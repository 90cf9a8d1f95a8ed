import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { isSeated } from '../match/backToHall';

const RESULTS = [
  ...[UIID.Settlement, UIID.SettlementDialog, UIID.SettlementRankMatch, UIID.SettlementRace, UIID.SettlementGoldRush],
  ...[UIID.SettlementVIP2Privacy, UIID.LofSettle],
];
const WAYS_THERE = [
  ...[UIID.Schema, UIID.VIP, UIID.RobotMatch, UIID.LofMatch, UIID.CrushSpouseView, UIID.CrushMatching],
  ...[UIID.PrivacyCreateDialog, UIID.SystemRankMatching, UIID.RaceRoomList],
];

const isAnyOpen = (ids: readonly UIID[]) => ids.some((id) => veltro.gui.has(id));

/** The page that the hall shows. The hall itself keeps this. */
export const hallPage = { current: HallPageType.Home };

/** The player looks at how a match ended. */
export const seesResult = (): boolean => isAnyOpen(RESULTS);

/** The player is in a match or its room, or looks at how it ended. */
export const isPlaying = (): boolean => isSeated() || seesResult();

/** False also while the player is on the way to a match, and wants no interruption. */
export const restsInHall = (): boolean =>
  hallPage.current !== HallPageType.Rank && !isPlaying() && !isAnyOpen(WAYS_THERE);
