/*
 * Opens the payment dialogs by their ids in a bare interface and checks their texts, their buttons
 * and which callback an answer calls. A fresh interface is started before each test, so no screen
 * is left over from the one before.
 */
import { beforeEach, expect, it } from 'vitest';
import { Money } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { findNode, openScreen, openScreens, pressBack, startUi, tapOn, textOf } from '@/ui/testing/startUi';

beforeEach(() => startUi());

// Pressing back closes the dialog too, but calls neither callback, so a caller can't count on
// hearing an answer.
it.each([
  { answer: () => tapOn('acceptBtn'), heard: ['ok'] },
  { answer: () => tapOn('rejectBtn'), heard: ['cancel'] },
  { answer: () => pressBack(), heard: [] },
])('the spend confirmation closes and answers $heard', async ({ answer, heard }) => {
  const calls: string[] = [];
  const answers = { okFunc: () => calls.push('ok'), cancelFunc: () => calls.push('cancel') };
  await openScreen(UIID.PaymentDialog, { value: 20, type: Money.Diamond, ...answers });
  expect(textOf('valueTxt')).toBe('x20');
  await answer();
  expect([calls, openScreens()]).toEqual([heard, []]);
});

// Arabic reads from right to left, yet the two buttons must not swap sides.
it.each(['en', 'ar'])('the answer that spends stands on the right in %s', async (language) => {
  await startUi({ language });
  await openScreen(UIID.PaymentDialog, { value: 20, type: Money.Diamond });
  expect(findNode('acceptBtn').x).toBeGreaterThan(findNode('rejectBtn').x);
});

it('a receipt counts the double-experience card in hours', async () => {
  await openScreen(UIID.ReceivedReceipt, { value: 24, subId: '101003' });
  expect(textOf('valueTxt')).toBe('24h');
});
