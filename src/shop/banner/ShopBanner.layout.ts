/*
 * Lays out the shop's banner, a pager with dots below it, and the two pages made for it, one for
 * level packs and one for rank packs. One builder makes both pages, which differ in name, tone,
 * picture and texts. The banner itself declares no page; ShopBannerReflex adds pages to the
 * pager's content node.
 */
import type { PackGroups } from '@/net/api/shop';
import { hallPicture } from '@/ui/hall/hallArt';
import { button, group, label, pager, picture, prefab, type Tone } from '@/ui/kit';
import { litWindow } from '@/ui/posters/poster.layout';
import { bindingOf } from '@/ui/view/bindingOf';
import { Carousel } from '@/ui/view/PagedView';
import { pageDots } from '../packs/packPager.layout';

/**
 * Shared by the pager and its pages, so that one page fills the window.
 */
const PAGE = { w: 696, h: 190 };

/**
 * The tuple holds the title first and the button's text second. Both page classes wire the button
 * by its name, goBtn.
 */
function bannerPage(name: string, tone: Tone, art: string, [title, call]: readonly [string, string]) {
  return prefab(
    name,
    PAGE,
    litWindow(
      'face',
      { w: 680, h: PAGE.h, tone, turns: 'children' },
      picture('Art', { src: hallPicture(art), x: -226, y: 6, size: 170, motion: 'sway' }),
      label('Title', { text: title, x: 28, y: 46, w: 310, size: 46, outline: tone }),
      button('goBtn', { text: call, x: 28, y: -32, w: 220, h: 76 }),
      picture(
        'Tag',
        { src: 'ui/gui/shop/texture/value-burst', x: 264, y: 8, size: 140, angle: -10, motion: 'pulse' },
        label('Words', { text: 'translate_171', y: 2, w: 88, h: 66, size: 28, lineHeight: 28, outline: 'red' }),
      ),
    ),
  );
}

const levelPage = bannerPage('ShopBannerGiftGrade', 'pink', 'pack-level', ['translate_172', 'translate_174']);
const rankPage = bannerPage('ShopBannerGiftDan', 'blue', 'pack-rank', ['translate_173', 'translate_175']);

/**
 * The dots sit at -190 / 2 - 10 = -105, which is 10 past half the page's height.
 */
const banner = prefab(
  'ShopBanner',
  PAGE,
  pager('pageView', { ...PAGE, content: 'content', turns: 'children' }),
  group('Dots', { y: -PAGE.h / 2 - 10, scale: 0.55 }, ...pageDots(0)),
);

export class RelatedShopBanner extends bindingOf(banner, Carousel<{ data: PackGroups }>) {}
export class RelatedShopBannerGiftGrade extends bindingOf(levelPage)<undefined> {}
export class RelatedShopBannerGiftDan extends bindingOf(rankPage)<undefined> {}
