/*
 * Opens the language chooser in the gallery by its screen id.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

export default {
  open: (stage) => stage.open(UIID.LanguageView),
} satisfies Stories;
