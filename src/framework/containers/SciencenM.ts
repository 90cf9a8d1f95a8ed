/** Each word stands for four digits more than the one before. */
const MAGNITUDE_WORDS = ['万', '亿', '兆', '万兆', '亿兆', '兆兆', '万兆兆', '亿兆兆', '兆兆兆'];
const DIGITS_PER_WORD = 4;

const wholeOf = (text: string) => text.split('.')[0] ?? '';
const decimalsOf = (text: string) => text.split('.')[1]?.length ?? 0;
const withoutPoint = (text: string) => text.replace('.', '');

/** Arithmetic on unsigned decimal texts of any length. Adding, subtracting and comparing drop the fractions. */
export class SciencenM {
  static readonly instance = new SciencenM();

  addition(a: string, b: string): string {
    if (![a, b].every((text) => /^\d+(\.\d+)?$/.test(text))) throw new Error('输入必须是有效的数字字符串');
    const [left, right] = [wholeOf(a), wholeOf(b)];
    return String(BigInt(left) + BigInt(right)).padStart(Math.max(left.length, right.length), '0');
  }

  subtraction(a: string, b: string): string {
    return String(BigInt(wholeOf(a)) - BigInt(wholeOf(b)));
  }

  /** Whether `a` is the larger. */
  ContrastNumber(a: string, b: string): boolean {
    return BigInt(wholeOf(a)) > BigInt(wholeOf(b));
  }

  accMuls(a: string, b: string): string {
    if (![a, b].every((text) => /^\d+$/.test(text))) throw new Error('输入必须是非负整数');
    return String(BigInt(a) * BigInt(b));
  }

  accMul(a: string, b: string): string {
    const divisor = `1${'0'.repeat(decimalsOf(a) + decimalsOf(b))}`;
    return this.accDiv(this.accMuls(withoutPoint(a), withoutPoint(b)), divisor);
  }

  /** "0" for a divisor of zero. */
  accDiv(a: string, b: string): string {
    const divisor = Number(withoutPoint(b));
    if (divisor === 0) return '0';
    return this.toNonExponential((Number(withoutPoint(a)) / divisor) * 10 ** (decimalsOf(b) - decimalsOf(a)));
  }

  /** Plain digits, with three decimals at most. */
  toNonExponential(value: number): string {
    return value.toLocaleString('en-US', { useGrouping: false });
  }

  /** Shortens with the largest Chinese magnitude word that fits: 12345 gives 1.2万. */
  format(text: string, withDecimal = true): string {
    const whole = wholeOf(text);
    const words = Math.min(Math.floor((whole.length - 1) / DIGITS_PER_WORD), MAGNITUDE_WORDS.length);
    if (words < 1) return whole;
    const kept = whole.length - words * DIGITS_PER_WORD;
    const decimal = withDecimal && whole[kept] !== '0' ? `.${whole[kept]}` : '';
    return `${whole.slice(0, kept)}${decimal}${MAGNITUDE_WORDS[words - 1]}`;
  }
}
