/*
 * Lays out the starter pack twice: as a full-screen pop-up and as a card for a list of offers. The
 * pop-up borrows the reward area, price button and close button of the pack pages, while the card
 * brings its own. The exported classes type the parameters: none for the pop-up, which fetches its
 * pack, and the pack itself for the card.
 */
import { BlockInput } from '@/engine';
import type { SpecialPack } from '@/net/api/shop';
import { button, dimmer, fullScreen, grid, group, label, picture, prefab, rays, row, use } from '@/ui/kit';
import { litWindow } from '@/ui/posters/poster.layout';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { PACK_PAGE, pageClose, priceButton, REWARDS_Y, rewardArea } from '../packs/packPage.layout';

const LINK = { w: 204, h: 76, size: 24 };

/**
 * The links sit 384 below the panel's origin, which is itself raised by 40, so they end up 344
 * below that of the pop-up.
 */
const popUp = fullScreen(
  'ShopFirstBuyGiftPopUp',
  dimmer('Dimmer', 0.85),
  rays('Light', { y: 260, size: 980, alpha: 0.5 }),
  picture(
    'panel',
    { src: 'ui/gui/shop/texture/giftGrade/gift-grade-1', ...PACK_PAGE, y: 40, with: [use(BlockInput)] },
    label('Title', { text: 'translate_89', y: 128, w: 400, size: 42, outline: 'night' }),
    group('rewardPanel', { y: REWARDS_Y }, ...rewardArea()),
    priceButton(),
    pageClose(),
    row(
      'links',
      { y: -384, turns: 'self' },
      button('inviteBtn', { ...LINK, tone: 'blue', glyph: 'friend-add', text: 'room_friend_invite' }),
      button('appBtn', { ...LINK, tone: 'violet', glyph: 'play', text: 'starter_open_app' }),
      button('storeBtn', { ...LINK, tone: 'violet', glyph: 'share', text: 'starter_store_page' }),
    ),
  ),
);

const CARD = { w: 640, h: 480 };

/**
 * The row and the grid both start inactive, because the number of rewards decides which of them is
 * used; four go into the grid. The price is written into the buy button's own caption, priceTxt.
 */
const card = prefab(
  'ShopFirstBuyGift',
  CARD,
  litWindow(
    'face',
    { ...CARD, tone: 'orange' },
    label('Title', { text: 'translate_88', y: 188, w: 560, size: 46, outline: 'orange' }),
    group(
      'rewardPanel',
      { y: 20 },
      row('contentSingle', { gap: 16, active: false, turns: 'self' }),
      grid('content', { columns: 4, scale: 0.68, active: false, turns: 'self' }),
    ),
    button('buyBtn', { y: -166, w: 320, h: 88, size: 38, caption: 'priceTxt' }),
  ),
);

export class RelatedShopFirstBuyGiftPopUp extends popUpOf(popUp)<undefined> {}
export class RelatedShopFirstBuyGift extends bindingOf(card)<SpecialPack> {}
