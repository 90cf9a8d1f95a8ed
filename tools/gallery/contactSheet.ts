/*
 * Lays screenshots out in a grid, each under its caption, and writes them as one picture. Cells
 * are filled row by row in the order of the shots, and all images of a sheet share one aspect,
 * height divided by width.
 */
import sharp from 'sharp';

export interface Shot {
  caption: string;
  png: Buffer;
}

const COLUMNS = 5;
const CELL_WIDTH = 380;
const CAPTION_HEIGHT = 24;
const GAP = 6;

export const SHOTS_A_SHEET = COLUMNS * 2;

const captionPicture = (caption: string) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${CELL_WIDTH}" height="${CAPTION_HEIGHT}">
      <text x="4" y="17" font-family="sans-serif" font-size="14" fill="#fff">${caption.replace(/[<&]/g, ' ')}</text>
    </svg>`,
  );

export async function writeContactSheet(file: string, shots: Shot[], aspect: number): Promise<void> {
  // For a 720 by 1280 page a cell is 386 by 706: 380 + 6 wide, and 676 + 24 + 6 high. Shot 7 then
  // lies at left 772, top 706.
  const cell = { width: CELL_WIDTH + GAP, height: Math.round(CELL_WIDTH * aspect) + CAPTION_HEIGHT + GAP };
  const layers = shots.map(async ({ caption, png }, index) => {
    const left = (index % COLUMNS) * cell.width;
    const top = Math.floor(index / COLUMNS) * cell.height;
    return [
      { input: captionPicture(caption), left, top },
      { input: await sharp(png).resize(CELL_WIDTH).toBuffer(), left, top: top + CAPTION_HEIGHT },
    ];
  });
  // A sheet that is not full shrinks to fit: three shots take three columns and one row.
  const width = Math.min(shots.length, COLUMNS) * cell.width;
  const height = Math.ceil(shots.length / COLUMNS) * cell.height;
  await sharp({ create: { width, height, channels: 3, background: '#000' } })
    .composite((await Promise.all(layers)).flat())
    .toFile(file);
}
