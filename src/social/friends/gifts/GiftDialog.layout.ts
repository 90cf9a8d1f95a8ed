/*
 * Binds the seat dialog's layout and its gift cell to their parameters. The cell gets the seats
 * without `pitch`, which just places the dialog.
 */
import { fullScreen } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { GiftSeats } from './giftParams';
import { aroundSheet, type GiftCellParams, giftCell, giftSheet } from './giftSheet.layout';

export class RelatedGiftDialog extends bindingOf(fullScreen('GiftDialog', aroundSheet, giftSheet))<GiftSeats> {}

export class RelatedGiftItem extends bindingOf(giftCell('GiftItem'))<GiftCellParams & Omit<GiftSeats, 'pitch'>> {}
