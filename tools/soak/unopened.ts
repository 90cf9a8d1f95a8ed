/*
 * Turns a table that groups screens by reason into a lookup from a screen's id to its reason, one
 * pair for each screen listed. The pairs go into the map in table order, so a screen listed under
 * two reasons would keep the later one.
 */
import { UIID } from '@/model/UIID';
import { RESERVED } from '../gallery/reserved';

const REASONS: [reason: string, screens: readonly UIID[]][] = [
  ['has no content', RESERVED],
  ['is opened by developers only', [UIID.Window, UIID.ChatTest, UIID.SettlementGoldRush]],
  ['ends a tutorial that nothing starts', [UIID.GuideTutorialFinishPopUp]],
  ['has given way to SettlementDialog', [UIID.Settlement, UIID.SettlementVIP2Privacy]],
  ['has given way to SettlementRankMatch', [UIID.RankMatchSettle]],
  ['has given way to ExitGame', [UIID.NewExitGame]],
  ['is a spare dialog that nothing uses', [UIID.AcceptDialog, UIID.ReceivedReceipt, UIID.RewardsDialog, UIID.VIPPay]],
  ['is shown as a part of the match screen instead', [UIID.GiftPlaying]],
];

/** The screens that no player can open, and why. A trial that reaches one fails. */
export const UNOPENED: ReadonlyMap<UIID, string> = new Map(
  REASONS.flatMap(([reason, screens]) => screens.map((screen) => [screen, reason] as const)),
);
