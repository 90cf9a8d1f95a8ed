/*
 * Shows toasts and the wait indicator in the gallery through `veltro.gui`.
 */
import type { Stories } from '@tools/gallery/story';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';

export default {
  toasts() {
    veltro.gui.toast('common_prompt_content', true);
    veltro.gui.toast(`${LanguageData.getLangByID('screen_open_failed')} `.repeat(3).trim());
    // The tags should appear as typed, because a toast's label is plain.
    veltro.gui.toast('<b>Mira</b>');
  },
  waiting: () => veltro.gui.waitOpen(),
} satisfies Stories;
