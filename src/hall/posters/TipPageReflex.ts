import { PageView } from '@/engine';
import type { PackGroups } from '@/net/api/shop';
import { ResManager } from '@/ui/res/ResManager';
import { GuidLevelRewardReflex } from './packPages';
import { RelatedTipPage } from './packPages.layout';

/** The carousel of pack offers. Of the pack families, only the level packs have a page in it. */
export class TipPageReflex extends RelatedTipPage {
  override async initUI({ data }: { data: PackGroups }): Promise<void> {
    if (!('levelSpecPacks' in data)) return;
    const page = await ResManager.Ins.reflex(GuidLevelRewardReflex);
    if (page && this.isValid) this.pageView.getComponent(PageView)?.addPage(page.node);
  }
}
