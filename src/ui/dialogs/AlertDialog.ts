/*
 * Fills an invitation from its config: first the message and buttons, then, if the entrance id
 * leads to a table row, one of two cards with the game's name, player count and fee. Without a row
 * both cards keep the inactive state of the layout and the message moves down into their space.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { playersWords } from '../match/tableWords';
import { RelatedAlertDialog } from './AlertDialog.layout';
import { fillMessageBox } from './fillMessageBox';
import type { PromptConfig } from './PromptConfig';

const MODE_WORDS: Record<number, string> = {
  [GameMatchingMode.CLASSIC]: 'word_classic',
  [GameMatchingMode.QUICK]: 'word_blitz',
};

/** Where the message stands when no card shares the paper with it. */
const LONE_MESSAGE_Y = 52;

/** An invitation to a match, with a card that describes its entrance. */
export class AlertDialog extends RelatedAlertDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.setRoomTips(config.entranceId);
  }

  private setRoomTips(entranceId: PromptConfig['entranceId']): void {
    // The banner depends on the id alone, while the cards need the row found for it.
    this.titleLayer.active = Boolean(entranceId);
    this.titleTxt.string = LanguageData.getLangByID('Notice');
    const entrance = entranceOf(entranceId).data;
    if (!entrance) {
      this.msgTxt.node.y = LONE_MESSAGE_Y;
      return;
    }
    const withHost = entrance.gameType === GameMatchingType.Crush;
    // A Crush entrance takes its word from the type and ignores the mode; a mode missing from the
    // table gives an empty label.
    const word = withHost ? 'word_crush' : MODE_WORDS[entrance.gameMode];
    this.roomBg.active = !withHost;
    this.roomBgCrush.active = withHost;
    // Both cards get their texts, though one is hidden, which spares a second branch.
    for (const type of [this.roomTypeTxt, this.roomTypeCrushTxt])
      type.string = word ? LanguageData.getLangByID(word) : '';
    for (const players of [this.playerNumTxt, this.playerNumCrushTxt])
      players.string = playersWords(entrance.entranceNum);
    // A missing fee counts as 0; a fee of 10000 reads 10K.
    this.goldTxt.string = Utils.Tool.indent(entrance.entranceFee ?? 0);
  }
}
