/*
 * Shows mode selection in the gallery in several modes and at several balances. Each story goes
 * through one helper that signs in before it opens the screen, and two go on to open the chest
 * bubble or wait for a dialog.
 */
import type { AccountChanges } from '@standins/server/controls/accountControls';
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { SchemaParams } from './choice';

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;

async function open(stage: Stage, account: AccountChanges, params: SchemaParams): Promise<void> {
  await stage.signIn(account);
  veltro.storage.set('HasGoldRush', 'true');
  await stage.open(UIID.Schema, params);
  // Half a second for the screen to settle before a story goes on.
  await stage.wait(0.5);
}

export default {
  blitz: (stage) => open(stage, { coin: 5000 }, { mode: QUICK }),
  magicAtTheTop: (stage) => open(stage, { coin: 480_000 }, { mode: MAGIC }),
  goldRush: (stage) => open(stage, { coin: 5000, level: 5 }, { mode: GOLD_RUSH }),
  async classicChestOdds(stage) {
    await open(stage, { coin: 5000 }, { type: GameMatchingType.Ordinary, mode: CLASSIC });
    // Searches below the content node and clicks the first info button found there, if there is
    // one.
    (await stage.find('content')).search('infoBtn')?.uiButton?.click();
  },
  async nobodyFound(stage) {
    // The reason makes the screen offer its dialog; the story ends once that is open.
    await open(stage, { coin: 50_000 }, { mode: MAGIC, reason: 'matchFail' });
    await stage.until(() => veltro.gui.get(UIID.MatchTipDialog));
  },
} satisfies Stories;
