/*
 * Lays out three pages of one size, each a lit window with a buy button, and the pager that has
 * the same size. Each layout is then turned into a base class by `bindingOf`, and the page classes
 * reach the named nodes, such as `buyBtn` and `priceTxt`, as members. Renaming a node here
 * therefore means changing the code that uses it.
 */
import type { PackGroups, SpecialPack } from '@/net/api/shop';
import { hallPicture } from '../hall/hallArt';
import { button, grid, label, pager, picture, prefab, row, scrollArea, type Tone } from '../kit';
import { bindingOf } from '../view/bindingOf';
import { litWindow } from './poster.layout';

const PAGE = { w: 584, h: 200 };
const BUTTON = { y: -34, w: 220, h: 76 };

function pointerPage(name: string, look: { tone: Tone; art: string; title: string; text: string }) {
  const { tone, art, title, text } = look;
  return prefab(
    name,
    PAGE,
    litWindow(
      'face',
      { ...PAGE, tone, turns: 'children' },
      picture('Art', { src: hallPicture(art), x: -180, y: 4, motion: 'sway' }),
      label('Title', { text: title, x: 92, y: 50, w: 340, size: 42, outline: tone }),
      button('buyBtn', { ...BUTTON, x: 92, text, caption: 'priceTxt' }),
    ),
  );
}

const levelPage = pointerPage('GuidLevelReward', {
  tone: 'pink',
  art: 'pack-level',
  title: 'translate_185',
  text: 'translate_207',
});
const rankPage = pointerPage('GuidRankReward', {
  tone: 'blue',
  art: 'pack-rank',
  title: 'translate_169',
  text: 'translate_208',
});

/**
 * The columns only just fit: the rewards span -276 to 124 and the title and button 132 to 280,
 * inside a half width of 292. The button has no text of its own, as its caption is filled with the
 * price.
 */
const starterPage = prefab(
  'GuidFirstBuyGift',
  PAGE,
  litWindow(
    'face',
    { ...PAGE, tone: 'orange', turns: 'children' },
    scrollArea(
      'Rewards',
      { x: -76, y: 4, w: 400, h: 160 },
      row('contentSingle', { h: 160, gap: 6 }),
      grid('content', { w: 400, columns: 3, gap: 6 }),
    ),
    label('Title', { text: 'translate_186', x: 206, y: 46, w: 148, h: 72, size: 28, outline: 'orange' }),
    button('buyBtn', { ...BUTTON, x: 206, w: 148, size: 26, caption: 'priceTxt' }),
  ),
);

const carousel = prefab('TipPage', PAGE, pager('pageView', { ...PAGE, content: 'content' }));

export type StarterPack = Pick<SpecialPack, 'productId' | 'outerProductId' | 'reward'>;

export class RelatedGuidLevelReward extends bindingOf(levelPage) {}
export class RelatedGuidRankReward extends bindingOf(rankPage) {}
export class RelatedGuidFirstBuyGift extends bindingOf(starterPage)<StarterPack> {}
export class RelatedTipPage extends bindingOf(carousel)<{ data: PackGroups }> {}
