/*
 * Lays out a prompt with a message, a plate for the price and a row of answers. The bound class
 * extends `PromptDialog`, so `PaymentDialog` has only the title and price to add.
 */
import type { Money } from '@/model/EnumLocator';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { PromptDialog } from '@/ui/dialogs/PromptDialog';
import { answerRow, PROMPT_VEIL } from '@/ui/dialogs/prompt.layout';
import { COLORS, dialog, label, paragraph, picture, plate, row } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface PaymentConfig extends PromptConfig {
  /** The price. */
  value?: number | string;
  /**
   * Picks the icon beside the price.
   */
  type?: Money;
}

/**
 * Shared by the dialog and its answer row, so that both are reckoned from one height.
 */
const HEIGHT = 500;

const layout = dialog(
  'PaymentDialog',
  { veil: PROMPT_VEIL, h: HEIGHT, caption: 'titleTxt', footer: true },
  paragraph('msgTxt', { y: 108, h: 96, size: 34 }),
  plate(
    'Price',
    { y: -6, w: 340, h: 104, color: COLORS.cream },
    row('Row', {}, picture('iconSpr', { size: 68 }), label('valueTxt', { size: 48, color: COLORS.ink })),
  ),
  // The answer that spends keeps its side in every language.
  answerRow(HEIGHT, {}),
);

export class RelatedPaymentDialog extends bindingOf(layout, PromptDialog<[]>) {}
