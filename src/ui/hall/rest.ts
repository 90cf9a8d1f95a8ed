import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';

const RESULTS = [
  ...[UIID.Settlement, UIID.SettlementDialog, UIID.SettlementRankMatch, UIID.SettlementRace, UIID.SettlementGoldRush],
  ...[UIID.SettlementVIP2Privacy, UIID.LofSettle],
];

/** Screens of a match, the results that follow it, and the steps that lead to the next one. */
const PLAYING = [
  ...[UIID.Schema, UIID.VIP, UIID.RobotMatch, UIID.LofMatch, UIID.CrushSpouseView, UIID.CrushMatching],
  ...[UIID.PrivacyCreateDialog, UIID.SystemRankMatching, UIID.RoomView, UIID.RaceRoomList, UIID.RaceMain],
  ...[UIID.Ludo, UIID.LofRoom],
  ...RESULTS,
];

/** The page that the hall shows. The hall itself keeps this. */
export const hallPage = { current: HallPageType.Home };

/** False while the player plays or is on the way there, and wants no interruption. */
export const restsInHall = (): boolean =>
  hallPage.current !== HallPageType.Rank && !PLAYING.some((id) => veltro.gui.has(id));

/** The player looks at how a match ended. */
export const seesResult = (): boolean => RESULTS.some((id) => veltro.gui.has(id));
