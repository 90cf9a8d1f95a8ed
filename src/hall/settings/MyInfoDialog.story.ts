/*
 * Fills the bare layout class with sample figures for the gallery. The labels and the words are
 * two parallel lists matched by position, so a label added to one needs its text at the same place
 * in the other.
 */
import type { Stories } from '@tools/gallery/story';
import { instantiate } from '@/engine';
import { picture } from '@/ui/kit';
import { RelatedMyInfoDialog } from './MyInfoDialog.layout';

export default {
  filled(stage) {
    const view = stage.show(RelatedMyInfoDialog).getOrAddComponent(RelatedMyInfoDialog);
    const { nickTxt, idTxt, levelTxt, goldTxt, earningsTxt, totalTxt, winsTxt, victoriesTxt, killsTxt } = view;
    const labels = [nickTxt, idTxt, levelTxt, goldTxt, earningsTxt, totalTxt, winsTxt, victoriesTxt, killsTxt];
    const words = ['Mira', 'ID 1000001', 'LV.12', '48.2K', '1.2M', '240', '132', '55%', '611'];
    // A label without a word at its index is emptied rather than given undefined.
    for (const [index, label] of labels.entries()) label.string = words[index] ?? '';
    view.avatarMc.addChild(instantiate(picture('Portrait', { src: 'ui/gui/common/texture/props/icon-prop-106001' })));
    view.countrySpr.picture = 'ui/gui/common/texture/flag/fr';
  },
} satisfies Stories;
