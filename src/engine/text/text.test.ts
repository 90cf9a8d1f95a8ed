import { afterEach, describe, expect, it } from 'vitest';
import { SpriteFrame, Texture } from '../assets/kinds';
import { type NodeProps, node, type Settings, use } from '../blueprint';
import { instantiate } from '../instantiate';
import { clearScene, mount } from '../testing/stage';
import { asName, readsFromRight, setApart } from './direction';
import { Label } from './Label';
import { escapeMarkup } from './markup';
import { RichText } from './RichText';
import { isText } from './spans';
import type { TextGraphic } from './TextGraphic';
import { tableMeasurer, typeface } from './typeface';

/** Every UTF-16 unit is half an em wide, so at size 20 a letter takes 10 units. */
const evenMeasurer = { ...tableMeasurer, widthOf: (text: string) => text.length / 2 };
typeface.use(evenMeasurer);

// One test installs a measurer with letters twice as wide, which would otherwise upset the widths
// expected by the tests after it.
afterEach(() => {
  clearScene();
  typeface.use(evenMeasurer);
});

const label = (settings: Settings<Label>, props: NodeProps = {}) =>
  mount(node('label', { ...props, with: [use(Label, { fontSize: 20, ...settings })] })).getOrAddComponent(Label);
const rich = (settings: Settings<RichText>) =>
  mount(node('rich', { with: [use(RichText, { fontSize: 20, ...settings })] })).getOrAddComponent(RichText);
/**
 * Runs come line by line, each line from left to right as drawn, not in reading order.
 * Neighbouring words of one style and direction form one run, so a plain wrapped text gives one
 * entry per line.
 */
const shown = (text: TextGraphic) =>
  text.block.runs.map(({ span }) => (isText(span) ? span.text : `[${span.picture}]`));

describe('Label', () => {
  it('sizes its node as soon as the text is set, and again when a font arrives', () => {
    const text = label({});
    text.string = 'Ludo\nx';
    expect(text.node.size).toEqual({ width: 40, height: 50 });
    // Letters are now a whole em wide, so the four of the longer line take 80. The text hears of
    // the change through its typeface listener, which is why nothing is set on it here.
    typeface.use({ ...tableMeasurer, widthOf: (letters) => letters.length });
    expect(text.node.w).toBe(80);
  });

  // The width of 90 holds nine letters, and blanks at a line's end do not count. "Roll a six,"
  // would need eleven, so it breaks after "Roll a". The family emoji is eight UTF-16 units long,
  // so with the "a" before it the line is exactly full.
  it.each([
    ['between words, keeping punctuation', 'Roll a six, go out!', ['Roll a', 'six, go', 'out!']],
    ['without leaving a sign alone that follows a blank', 'On jouera ! Oui', ['On', 'jouera !', 'Oui']],
    ['after a hyphen', 'four-player', ['four-', 'player']],
    ['inside a word only when it is too long', 'Congratulations', ['Congratul', 'ations']],
    ['never inside an emoji', 'a👨‍👩‍👧👨‍👩‍👧', ['a👨‍👩‍👧', '👨‍👩‍👧']],
    ['never at a fixed blank', 'won 5\u00a0coins', ['won', '5\u00a0coins']],
  ])('wraps %s', (_, string, lines) => {
    const text = label({ string, overflow: 'grow' }, { w: 90 });
    expect(shown(text)).toEqual(lines);
    expect(text.node.size).toEqual({ width: 90, height: 25 * lines.length });
  });

  it('keeps its box whichever setting comes first, in a clone too, and follows a new box', () => {
    const text = label({ string: 'Tournament', fontSize: 40, overflow: 'shrink' }, { w: 170, h: 60 });
    expect(instantiate(text.node).size).toEqual({ width: 170, height: 60 });
    // Ten letters at size 40 need 200. Shrinking goes in steps of one font unit, and 34 is the
    // first size at which they fit into 170.
    expect(text.actualFontSize).toBeCloseTo(34);
    expect([shown(text), text.overflowing]).toEqual([['Tournament'], false]);
    text.node.w = 200;
    expect(text.actualFontSize).toBe(40);
  });

  it('keeps its layout while it fades or greys, and does not hang on a size that is no number', () => {
    const text = label({ string: 'Quick Play', overflow: 'shrink' }, { w: 80, h: 50 });
    const { block } = text;
    // Neither setting discards the layout, so the very same block object must come back, not
    // merely an equal one.
    Object.assign(text, { alpha: 0.5, grey: true });
    expect(text.block).toBe(block);
    // Comparisons with NaN are false, and the search for a scale is written so that this counts as
    // its last try.
    text.fontSize = Number.NaN;
    expect(text.block).not.toBe(block);
  });

  it('wraps before it shrinks, unless told not to', () => {
    const text = label({ string: 'Quick Play', fontSize: 40, overflow: 'shrink' }, { w: 170, h: 100 });
    expect([shown(text), text.actualFontSize]).toEqual([['Quick', 'Play'], 40]);
    text.wrap = false;
    expect(shown(text)).toEqual(['Quick Play']);
  });

  // The whole nickname has 20 letters and would fit only below size 15, so every row ends in a
  // cut. In the first, nine characters at 32 take 144 of the 148, and a tenth would need 160. In
  // the last, the blank before the ellipsis is dropped.
  it.each<[string, Settings<Label>, string, number, boolean]>([
    ['a name before it looks smaller than others', {}, 'A very l…', 32, true],
    ['whatever must be read as late as that allows', { minFontSize: 1 }, 'A very long n…', 21, true],
    ['nothing further that is small already', { fontSize: 20 }, 'A very long n…', 20, true],
    ['at once what keeps its size, which is no fault', { overflow: 'clamp' }, 'A very…', 40, false],
  ])('cuts %s', (_, settings, line, size, isFault) => {
    const string = 'A very long nickname';
    const text = label({ string, fontSize: 40, overflow: 'shrink', wrap: false, ...settings }, { w: 148, h: 40 });
    expect([shown(text), text.actualFontSize, text.overflowing]).toEqual([[line], size, isFault]);
  });
});

describe('RichText', () => {
  // It is square, so without a size in its tag it is as wide as the line is high. Being a frame
  // and not an address, it needs no loading.
  const smile = new SpriteFrame(new Texture(64, 64));

  // Ten letters and blanks take 100 and the picture 25. At 80 the line breaks after "good", and
  // "game" with the picture takes 75. The node then has the full maximum width, not that of the
  // longest line.
  it('measures one line at once, then wraps at a width', () => {
    const text = rich({ string: "good <b>game</b> <img src='7' offset=5/>", pictures: { 7: smile } });
    expect(text.node.size).toEqual({ width: 125, height: 25 });
    expect(text.block.runs.at(-1)?.span).toEqual({ picture: '7', width: 25, height: 25, rise: 5 });
    text.maxWidth = 80;
    expect(text.node.size).toEqual({ width: 80, height: 50 });
  });

  it('nests styles and gives them up at the closing tag', () => {
    const text = rich({
      string: '<color=#FF0000>a<outline color=#00FF00 width=3><size=40>b</size></outline></color>c',
    });
    expect(text.block.runs.map(({ span }) => isText(span) && span.style)).toMatchObject([
      { color: '#FF0000', size: 20, outlineWidth: 0 },
      { color: '#FF0000', size: 40, outlineWidth: 3, outlineColor: '#00FF00' },
      { color: '#FFFFFF', size: 20, outlineWidth: 0 },
    ]);
  });

  it('passes over unknown tags and pictures, and leaves a lone bracket alone', () => {
    // "constructor" exists on every plain object by inheritance, so this also checks that only a
    // picture map's own names are found.
    expect(shown(rich({ string: "</b><blink>1 < 2<img src='constructor'/><br/>x" }))).toEqual(['1 < 2', 'x']);
  });

  it('shows escaped text letter for letter', () => {
    // It already holds an entity, which must survive: the ampersand is escaped first, and reading
    // it back undoes just one level.
    const hostile = "<size=200>&lt;</color><img src='7'/>";
    expect(shown(rich({ string: escapeMarkup(hostile), pictures: { 7: smile } }))).toEqual([hostile]);
  });

  it('orders the stretches of an Arabic line from the right, and a Latin name within it from the left', () => {
    const text = rich({ string: 'فاز <b>Big</b> Omar بـ <b>500</b>' });
    // "Big" and " Omar" differ in style but share a level, so they are reversed once among
    // themselves and again with the whole line, which restores their order. The number has a level
    // of its own and ends up leftmost.
    expect(shown(text)).toEqual(['500', ' بـ ', 'Big', ' Omar', 'فاز ']);
  });

  it('keeps a number beside a name that runs the other way, if the name is set apart', () => {
    // The name set apart counts as neutral, so "oro" gives the base direction and the digits
    // follow it.
    const text = rich({ string: `<b>${setApart('عمر')}</b> 500 <b>oro</b>` });
    expect(shown(text)).toEqual([setApart('عمر'), ' 500 ', 'oro']);
  });
});

// Columns are the text, whether the interface runs from the right, and whether the text should.
// Names set apart are skipped when looking for the first letter; if letters occur only inside
// them, the interface decides.
it.each([
  ['+500', true, false],
  ['Omar فاز', true, false],
  ['\u2068Omar\u2069 فاز', true, true],
  ['\u2068عمر\u2069 ganó', false, false],
  ['\u2068عمر\u2069: 3', false, false],
  ['\u2068Omar\u2069: 3', true, true],
  ['\u200fVIP غرفة', true, true],
  ['Omar فاز', false, false],
  ['3 جولات', false, true],
])('the base direction of "%s" (right-to-left interface: %s)', (text, rightToLeftInterface, expected) => {
  expect(readsFromRight(text, rightToLeftInterface)).toBe(expected);
});

// Signs such as "+", "-" and "(" count as running from the left, so they matter only in a
// right-to-left interface. "1,500" has neither such a sign nor a letter and stays as it is.
it.each([
  ['+2', true, true],
  ['10:00-22:00', true, true],
  ['2010009(1.0.0)', true, true],
  ['1,500', true, false],
  ['Omar', true, true],
  ['عمر', true, false],
  ['-2', false, false],
])('"%s" is set apart in a sentence (right-to-left interface: %s): %s', (text, rightToLeftInterface, expected) => {
  expect(asName(text, rightToLeftInterface)).toBe(expected ? setApart(text) : text);
});
