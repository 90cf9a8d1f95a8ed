import { FULL_SCREEN, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { GiftSeats } from './giftParams';
import { aroundSheet, type GiftCellParams, giftCell, giftSheet } from './giftSheet.layout';

export class RelatedGiftDialog extends bindingOf(
  prefab('GiftDialog', FULL_SCREEN, aroundSheet, giftSheet),
)<GiftSeats> {}

export class RelatedGiftItem extends bindingOf(giftCell('GiftItem'))<GiftCellParams & Omit<GiftSeats, 'pitch'>> {}
