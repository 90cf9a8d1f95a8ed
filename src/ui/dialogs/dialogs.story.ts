/*
 * Opens the dialogs in their typical states for the gallery, with real language texts and real
 * table entrances. Stories open a screen directly, except the last, which goes through the
 * developer's sample prompt.
 */
import type { Stories } from '@tools/gallery/story';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { tips } from './tips';

const say = (key: string) => LanguageData.getLangByID(key);
const question = () => ({ content: say('common_prompt_content') });
/**
 * Takes the second match for the game type, not the first.
 */
const entranceOf = (gameType: GameMatchingType) => TableUtils.Query.keysResults('QueriesShowings', [{ gameType }])[1];

export default {
  general: (stage) => stage.open(UIID.GeneralDialog, { content: say('translate_604'), okWord: say('translate_606') }),
  // With `leaves`, accept is painted red and reject green.
  leaving: (stage) => stage.open(UIID.GeneralDialog, { ...question(), leaves: true }),
  // No `needCancel` is given, so the reject button stays hidden.
  accept: (stage) => stage.open(UIID.AcceptDialog, question()),
  invitation: (stage) =>
    stage.open(UIID.AlertDialog, { ...question(), entranceId: entranceOf(GameMatchingType.Ordinary) }),
  hostInvitation: (stage) =>
    stage.open(UIID.AlertDialog, { ...question(), entranceId: entranceOf(GameMatchingType.Crush) }),
  input: (stage) =>
    stage.open(UIID.InputDialog, {
      title: say('translate_323'),
      content: 'LUDO-2026',
      okFunc: (code) => veltro.gui.toast(`Code ${code}.`),
    }),
  async prompt(stage) {
    tips.test();
    // The sample prompt returns nothing to wait for, so the story waits until the window is
    // registered as open.
    await stage.until(() => veltro.gui.get(UIID.Window));
  },
} satisfies Stories;
