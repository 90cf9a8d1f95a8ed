/** The kinds of game that can be recommended: what a card says of each, and where its button leads. */

import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import type { GamePlay } from '@/net/api/account';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { showHosts, showRankPage, showTables } from '@/ui/hall/wayfinding';
import { PopupSystem } from '@/ui/queues/PopupSystem';

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { Ordinary, GoldRush, Rank, Crush } = GameMatchingType;

interface Kind {
  /** The numbers in the language keys of the title and the three selling points. */
  words: readonly [title: number, ...points: number[]];
  go?: () => void;
}

const report = (kind: string) => FirebaseAnalysis.analytics(`guide_${kind}_go`);

const toTables =
  (kind: string, ...table: Parameters<typeof showTables>) =>
  () => {
    report(kind);
    PopupSystem.Ins.clearPopup();
    showTables(...table);
  };

function toLadder(): void {
  report('rank');
  showRankPage();
}

function toHosts(): void {
  PopupSystem.Ins.clearPopup();
  showHosts();
}

const UNKNOWN: Kind = { words: [287, 291, 292, 293] };

const ORDINARY_KINDS: Record<number, Kind> = {
  [CLASSIC]: { ...UNKNOWN, go: toTables('classic', Ordinary, CLASSIC) },
  [QUICK]: { words: [288, 294, 295, 296], go: toTables('blitz', Ordinary, QUICK) },
  [MAGIC]: { words: [500, 501, 502, 503], go: toTables('magic', Ordinary, MAGIC) },
};

const OTHER_KINDS: Record<number, Kind> = {
  [Crush]: { words: [566, 567, 568, 569], go: toHosts },
  [Rank]: { words: [290, 300, 301, 302], go: toLadder },
  [GoldRush]: { words: [289, 297, 298, 299], go: toTables('goldrush', GoldRush, GOLD_RUSH) },
};

/** A kind that this client does not know reads as Classic, and leads nowhere. */
export const kindOf = ({ gameType, gameMode }: GamePlay): Kind =>
  (gameType === Ordinary ? ORDINARY_KINDS[gameMode] : OTHER_KINDS[gameType]) ?? UNKNOWN;
