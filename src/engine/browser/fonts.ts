import devanagariRegular from '@fontsource/baloo-2/files/baloo-2-devanagari-600-normal.woff2?url';
import devanagariBold from '@fontsource/baloo-2/files/baloo-2-devanagari-800-normal.woff2?url';
import latinRegular from '@fontsource/baloo-2/files/baloo-2-latin-600-normal.woff2?url';
import latinBold from '@fontsource/baloo-2/files/baloo-2-latin-800-normal.woff2?url';
import extendedRegular from '@fontsource/baloo-2/files/baloo-2-latin-ext-600-normal.woff2?url';
import extendedBold from '@fontsource/baloo-2/files/baloo-2-latin-ext-800-normal.woff2?url';
import balooRanges from '@fontsource/baloo-2/unicode.json';
import arabicRegular from '@fontsource/baloo-bhaijaan-2/files/baloo-bhaijaan-2-arabic-600-normal.woff2?url';
import arabicBold from '@fontsource/baloo-bhaijaan-2/files/baloo-bhaijaan-2-arabic-800-normal.woff2?url';
import bhaijaanRanges from '@fontsource/baloo-bhaijaan-2/unicode.json';
import bengaliRegular from '@fontsource/baloo-da-2/files/baloo-da-2-bengali-600-normal.woff2?url';
import bengaliBold from '@fontsource/baloo-da-2/files/baloo-da-2-bengali-800-normal.woff2?url';
import daRanges from '@fontsource/baloo-da-2/unicode.json';
import { clock } from '../clock';
import { createPen } from '../render/Painter';
import type { FontWeight } from '../text/spans';
import { CSS_WEIGHT, cssFont, FONT_FAMILY, type TextMeasurer, typeface } from '../text/typeface';

/** Where ranges overlap, the later row wins. The browser fetches a file when a text first needs it. */
const SCRIPTS = [
  { unicodeRange: daRanges.bengali, regular: bengaliRegular, bold: bengaliBold },
  { unicodeRange: balooRanges.devanagari, regular: devanagariRegular, bold: devanagariBold },
  { unicodeRange: bhaijaanRanges.arabic, regular: arabicRegular, bold: arabicBold },
  { unicodeRange: balooRanges['latin-ext'], regular: extendedRegular, bold: extendedBold },
  { unicodeRange: balooRanges.latin, regular: latinRegular, bold: latinBold },
];
const WEIGHTS: readonly FontWeight[] = ['regular', 'bold'];
/** Widths are taken at one large size and scaled, so shrinking a text measures nothing anew. */
const MEASURING_SIZE = 100;
const RETRY_MS = 5000;

function canvasMeasurer(): TextMeasurer {
  const pen = createPen(1, 1);
  return {
    widthOf(text, weight) {
      // Set each time, since a canvas forgets its settings when its context is lost.
      pen.textRendering = 'geometricPrecision';
      pen.font = cssFont(weight, MEASURING_SIZE);
      return pen.measureText(text).width / MEASURING_SIZE;
    },
    async prepare(sample) {
      // A font that fails to load leaves its script to the device's own type.
      await Promise.allSettled(WEIGHTS.map((weight) => document.fonts.load(cssFont(weight, MEASURING_SIZE), sample)));
    },
  };
}

/** A file that the line has lost is fetched again, or its script would stay in the device's own type until the next start. */
function addFace(file: string, descriptors: FontFaceDescriptors): FontFace {
  const face = new FontFace(FONT_FAMILY, `url(${file})`, { ...descriptors, display: 'swap' });
  document.fonts.add(face);
  face.loaded.then(
    () => typeface.invalidate(),
    () => {
      console.warn(`The font ${file} did not load`);
      document.fonts.delete(face);
      clock.setTimeout(() => addFace(file, descriptors).load(), RETRY_MS);
    },
  );
  return face;
}

/** Gives the page the game's type, and resolves when Latin text can be measured. */
export function installFonts(): Promise<void> {
  for (const script of SCRIPTS)
    for (const weight of WEIGHTS)
      addFace(script[weight], { weight: String(CSS_WEIGHT[weight]), unicodeRange: script.unicodeRange });
  const measurer = canvasMeasurer();
  typeface.use(measurer);
  return measurer.prepare('a');
}
