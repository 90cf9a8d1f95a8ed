/*
 * Shows the loading screen in the gallery, halted at 5 of 8 files.
 */
import type { Stories } from '@tools/gallery/story';
import { LanguageData } from '@/framework/language/LanguageData';
import { ResManager } from '@/ui/res/ResManager';
import { UpdaterView } from '../update/UpdaterView';
import { LoadingViewComp } from './LoadingViewComp';

export default {
  async halfway(stage) {
    const view = await ResManager.Ins.reflex(LoadingViewComp);
    if (!view) return;
    // With no updater to let it in, the loading never begins.
    for (const updater of view.node.getComponents(UpdaterView)) view.node.removeComponent(updater);
    stage.node.addChild(view.node);
    const prompt = LanguageData.getLangByID('loading_load_game');
    // Set by hand, as no loading runs here: 5 / 8 is 62.5 percent, written with two decimals as
    // the screen itself does.
    Object.assign(view.data, { finished: 5, total: 8, progress: '62.50', prompt });
  },
} satisfies Stories;
