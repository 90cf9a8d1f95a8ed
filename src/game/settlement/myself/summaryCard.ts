/** Fills the two halves of the own page's compact card. */
import { Label, ProgressBar, Sprite } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { say } from '@/framework/language/say';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { componentAt } from '../../board/nodeAt';
import { calculateStages } from '../LudoStatsInfo';
import { settlePicture } from '../look/settlementArt';
import { coinChangeOf, ownRow, signed, wentBankrupt } from '../outcome';
import { flagOf, gainsOf, playProgressUp, rateText, showLevel } from './progress';
import type { RelatedSettlementMyselfPage as Page } from './SettlementMyselfPage.layout';

/**
 * Returns before the skin icons have loaded. Each icon promise is handed on without an await, so
 * the avatar and the coin texts do not wait for pictures.
 */
export function initTop(page: Page): void {
  const own = ownRow(page.params);
  const { chessboardEquip, chessEquip, diceEquip } = ModelLocator.user;
  showAvatar(page.avatar, avatarOf(own));
  for (const [holder, id] of [
    [page.skinChessboard, chessboardEquip],
    [page.skinPiece, chessEquip],
    [page.skinDice, diceEquip],
  ] as const) {
    void showWhenLoaded(holder.getOrAddComponent(Sprite), ResCtrl.Ins.getPropsIconAsync(id));
  }
  // Both labels get the same text, so nothing here depends on which half is on show. A change of
  // 500 reads "+500", -500 reads "-500" and 0 stays "0".
  for (const label of [page.coinWinTxt, page.coinLoseTxt]) label.string = signed(coinChangeOf(own));
}

/**
 * Texts and stats are filled before the first await, so a slow level answer holds up the
 * experience bar alone.
 */
export async function initCenter(page: Page): Promise<void> {
  const own = ownRow(page.params);
  const { rank = 0, expAdd = 0 } = own;
  if (ModelLocator.gameType === GameMatchingType.GoldRush && !page.params.isWin && wentBankrupt(own)) {
    componentAt(page.centerLose, 'LoseTxt', LanguageLabel).dataID = 'translate_401';
  }
  // A missing rank counts as 0 and is printed as "0"; only a negative one gives way to the phrase.
  // Ranks 1 and 2 also get a picture.
  page.rankingTxt.string = rank < 0 ? say('translate_397') : `${rank}`;
  if (rank === 1 || rank === 2) page.rankWinSpr.picture = settlePicture(`settle-ranking-${rank}`);
  showStats(page);
  const level = await showLevel({ level: page.lvTxt, progress: page.expTxt, gain: page.expAddTxt }, own);
  // The bar starts where the player stood before the match: with experience 120 and expAdd 30 it
  // runs from 90 to 120, out of nextExp. Without a level it is left alone.
  if (level) playProgressUp(page.expBar.uiProgressBar, level.experience - expAdd, level.experience, level.nextExp);
}

function showStats(page: Page): void {
  const gains = gainsOf(ownRow(page.params));
  const stages = calculateStages(gains);
  for (const [stat, item] of [
    ['winGold', page.earning],
    ['defeatNum', page.kills],
    ['winNum', page.wins],
  ] as const) {
    const [stage, gain] = [stages[stat], gains[stat]];
    componentAt(item, 'icon', Sprite).picture = settlePicture(flagOf(stat, stage));
    componentAt(item, 'RateTxt', Label).string = rateText(stage);
    // A gain of zero or less leaves the text empty instead of showing "+0".
    componentAt(item, 'AddLayout/AddTxt', Label).string = gain > 0 ? `+${gain}` : '';
    playProgressUp(componentAt(item, 'Bar', ProgressBar), stage.total - gain, stage.total, stage.threshold);
  }
}
