import { PageView } from '@/engine';
import type { PackGroups } from '@/net/api/shop';
import { GuidLevelRewardReflex } from '@/ui/posters/packPages';
import { RelatedTipPage } from '@/ui/posters/packPages.layout';
import { ResManager } from '@/ui/res/ResManager';

/** The carousel of pack offers. Of the pack families, only the level packs have a page in it. */
export class TipPageReflex extends RelatedTipPage {
  override async initUI({ data }: { data: PackGroups }): Promise<void> {
    if (!('levelSpecPacks' in data)) return;
    const page = await ResManager.Ins.reflex(GuidLevelRewardReflex);
    if (page && this.isValid) this.pageView.getComponent(PageView)?.addPage(page.node);
  }
}
