import { dimmer, fullScreen, group } from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import type { GiftPopUpParams } from './giftParams';
import { aroundSheet, type GiftCellParams, giftCell, giftSheet } from './giftSheet.layout';

/** Makes the bubble as wide as a dialog, so that its arrow can reach a seat's corner. */
const ZOOM = 1.3;

const layout = fullScreen('GiftPopUp', dimmer('bg', 0.4), aroundSheet, group('zoom', { scale: ZOOM }, giftSheet));

export class RelatedGiftPopUp extends popUpOf(layout, 'giftMc')<GiftPopUpParams> {}

export interface GiftPopUpItemParams extends GiftCellParams, Pick<GiftPopUpParams, 'gameInfo' | 'fromId'> {
  info: GiftPopUpParams['targetInfo'];
}

export class RelatedGiftPopUpItem extends bindingOf(giftCell('GiftPopUpItem'))<GiftPopUpItemParams> {}
