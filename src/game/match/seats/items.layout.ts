/** The seats' small prefabs, which have no behaviour of their own. */
import { Label } from '@/engine';
import { fullScreen, label, picture, prefab, use, well } from '@/ui/kit';
import { rateItemLayout } from '@/ui/res/ResCtrl';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from '../../board/boardArt';
import { goldCoin } from '../../board/effects.layout';

export const extraEarnTip = prefab(
  'LudoExtraEarnTip',
  {},
  picture(
    'background',
    { src: BoardPicture.bubble, fit: 'stretch', x: 110, y: 62, w: 340, h: 92 },
    label('tipTxt', { text: 'translate_241', size: 24, y: 2, w: 310, h: 68 }),
  ),
  picture('arrow', { src: BoardPicture.bubbleTail, y: 14 }),
);

const trustTip = fullScreen(
  'TrustTip',
  well(
    'background',
    { w: 520, h: 150 },
    label('Title', { text: 'trust_hosting', size: 40, y: 28, w: 480 }),
    label('Advice', { text: 'trust_tap_to_continue', y: -30, w: 480 }),
  ),
);

const floatTip = prefab('GoldFloatTip', { with: [use(Label, { font: 'ludoyellow' })] });

export class RelatedLudoExtraEarnTip extends bindingOf(extraEarnTip) {}
export class RelatedTrustTip extends bindingOf(trustTip) {}
export class RelatedGoldCoin extends bindingOf(goldCoin) {}
export class RelatedLudoRateItem extends bindingOf(rateItemLayout) {}
export class RelatedGoldFloatTip extends bindingOf(floatTip) {}
export class RelatedLudoDiceItem extends bindingOf(
  prefab('LudoDiceItem', {}, picture('Face', { src: BoardPicture.dieFace(1) })),
) {}
