/** Arabic, Urdu, Hindi and Bengali keyboards write these. */
const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९০১২৩৪৫৬৭৮৯';
const ANY_DIGIT = new RegExp(`[${DIGITS}]`, 'g');

/** The text with 0 to 9 in place of other scripts' digits, as servers and parsers want them. */
export const latinDigits = (text: string): string =>
  text.replace(ANY_DIGIT, (digit) => String(DIGITS.indexOf(digit) % 10));
