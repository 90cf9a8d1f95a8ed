/*
 * Drives `clipboard` through its fallback with a stubbed page, checking both outcomes of the old
 * copy command and that the temporary field is removed each time.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clipboard } from './clipboard';

afterEach(() => void vi.unstubAllGlobals());

/** A page whose clipboard interface refuses, and whose old copy command answers `copies`. */
function refusingPage(copies: boolean) {
  const field = { style: {}, focus() {}, select() {}, remove: vi.fn() };
  // Without a secure context the modern interface would be skipped, and its refusal never tried.
  vi.stubGlobal('isSecureContext', true);
  vi.stubGlobal('navigator', { clipboard: { writeText: () => Promise.reject(new Error('Not allowed')) } });
  vi.stubGlobal('document', { createElement: () => field, body: { append() {} }, execCommand: () => copies });
  return field;
}

test.each([
  [true, 'fulfilled'],
  [false, 'rejected'],
])('a refused copy falls back on a hidden field (copied: %s), which never stays', async (copies, status) => {
  const field = refusingPage(copies);
  // `allSettled` turns a rejection into a value, so both cases share the checks below.
  expect(await Promise.allSettled([clipboard('room 42')])).toMatchObject([{ status }]);
  expect(field).toHaveProperty('value', 'room 42');
  expect(field.remove).toHaveBeenCalledOnce();
});
