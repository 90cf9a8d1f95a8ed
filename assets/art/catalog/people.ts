/** The people of the preset portraits. */
import { fade, type Markup, portrait, radial, rect, sparkle } from '../lib';

/**
 * Taken from portrait itself, so that a misspelt hairstyle or garment in the tables below fails to
 * compile.
 */
type Features = Parameters<typeof portrait>[0];
/**
 * Picks the type of a single value out of a feature that takes a list, once undefined is set
 * aside. A feature that takes no list becomes never, so nothing can be assigned to it.
 */
type One<Name extends keyof Features> = NonNullable<Features[Name]> extends readonly (infer Value)[] ? Value : never;

/**
 * The places in the tuple carry the meaning, and backdropOf reads the backdrop by its index, 5. A
 * new field put before it would shift that index. Colours of the person are written without a hash
 * sign, while the backdrop has one, because it goes to rect and not to portrait.
 */
export type Person = readonly [
  top: One<'top'>,
  /** Of the hair, or of what covers it. */
  topColor: string,
  skin: keyof typeof SKINS,
  clothing: One<'clothing'>,
  clothesColor: string,
  backdrop: string,
  extras?: { beard?: One<'facialHair'>; glasses?: One<'accessories'>; eyes?: One<'eyes'>; mouth?: One<'mouth'> },
];

/**
 * The keys are the only skins that a Person may name, and featuresOf turns them into colours.
 */
const SKINS = { fair: 'ffdbb4', warm: 'edb98a', tan: 'd99a63', brown: 'b56f3e', deep: '7d4e2d' };
/**
 * Hair colours for the tables; BLACK also colours every beard, whatever the hair.
 */
const [BLACK, BROWN, AUBURN, BLOND] = ['2c1b18', '5a3825', 'a55728', 'e0b454'];

// biome-ignore format: one person a line
export const PLAYERS: readonly Person[] = [
  ['shortFlat', BROWN, 'warm', 'hoodie', '2379e8', '#BFE6FF'],
  ['hijab', 'e83e8c', 'warm', 'shirtCrewNeck', '6540db', '#FFE3A3'],
  ['theCaesar', BLACK, 'tan', 'shirtCrewNeck', '1fa855', '#FFD3B0', { beard: 'beardLight' }],
  ['straight02', BLACK, 'brown', 'shirtScoopNeck', 'f5741a', '#BDF2D5', { eyes: 'happy' }],
  ['shortWaved', BLACK, 'brown', 'collarAndSweater', 'e5343f', '#C9E4FF', { glasses: 'prescription02' }],
  ['curvy', BROWN, 'warm', 'shirtVNeck', '14b8a6', '#FFCFE3', { eyes: 'wink' }],
  ['shortCurly', BLACK, 'tan', 'shirtVNeck', 'f7b016', '#B5E8F7', { beard: 'moustacheFancy' }],
  ['hijab', '14b8a6', 'tan', 'shirtCrewNeck', 'ffffff', '#E0D2FF', { eyes: 'happy', mouth: 'twinkle' }],
  ['dreads01', BLACK, 'deep', 'hoodie', 'f5741a', '#D4F5B5'],
  ['bob', BLOND, 'fair', 'overall', '2379e8', '#FFD0CB', { mouth: 'twinkle' }],
  ['shortRound', BLACK, 'tan', 'shirtCrewNeck', 'e5343f', '#FFF0A8', { eyes: 'squint' }],
  ['froBand', BLACK, 'deep', 'shirtScoopNeck', 'f7b016', '#FF9CC8'],
  ['shaggyMullet', AUBURN, 'fair', 'hoodie', '1fa855', '#FFC670', { eyes: 'wink', mouth: 'tongue' }],
  ['bun', BROWN, 'warm', 'blazerAndSweater', '6540db', '#7FE3D0', { glasses: 'round' }],
  ['turban', 'f5741a', 'brown', 'collarAndSweater', '144a9e', '#8FCBFF', { beard: 'beardMedium' }],
  ['frida', BLACK, 'tan', 'shirtScoopNeck', 'e83e8c', '#A6EB8F', { eyes: 'happy' }],
  ['theCaesarAndSidePart', BLACK, 'tan', 'blazerAndShirt', '262e33', '#F5A623', { beard: 'beardLight', glasses: 'sunglasses' }],
  ['bigHair', 'c93305', 'fair', 'shirtVNeck', '1fa855', '#3FA9F5', { eyes: 'wink' }],
  ['hat', '262e33', 'brown', 'blazerAndShirt', '262e33', '#F0616D', { beard: 'moustacheMagnum', glasses: 'wayfarers' }],
  ['straightAndStrand', 'd9c8ff', 'fair', 'collarAndSweater', '3b2194', '#8E5CF0', { eyes: 'happy', mouth: 'twinkle' }],
  ['turban', 'fff3c9', 'tan', 'blazerAndSweater', 'a31826', '#17A673', { beard: 'beardMajestic' }],
];

// biome-ignore format: one person a line
export const HOSTS: readonly Person[] = [
  ['longButNotTooLong', BLACK, 'warm', 'shirtScoopNeck', 'e83e8c', '#FFC2DD'],
  ['hijab', '9a7bff', 'tan', 'shirtCrewNeck', 'ffffff', '#FFE0A8', { eyes: 'happy' }],
  ['curly', BROWN, 'brown', 'shirtVNeck', 'f7b016', '#A8E6FF'],
  ['straight01', AUBURN, 'fair', 'collarAndSweater', '14b8a6', '#E3CCFF', { eyes: 'wink' }],
  ['miaWallace', BLACK, 'warm', 'blazerAndShirt', '262e33', '#FFB3A8', { mouth: 'twinkle' }],
  ['dreads', BLACK, 'deep', 'shirtScoopNeck', 'ff7a72', '#BFF2C9', { eyes: 'happy' }],
  ['bigHair', BLOND, 'fair', 'shirtVNeck', '2379e8', '#FFC9E8'],
  ['hijab', 'ff7a72', 'warm', 'shirtCrewNeck', '144a9e', '#B8F0EC', { glasses: 'round' }],
  ['curvy', BLACK, 'tan', 'overall', 'e5343f', '#FFF0A8', { eyes: 'wink' }],
];

/** The stand-in server serves these as pictures that its hosts have uploaded. The game ships none of them. */
// biome-ignore format: one person a line
export const UPLOADED: readonly Person[] = [
  ['straight01', BLACK, 'tan', 'blazerAndSweater', '6540db', '#FFE0A8'],
  ['hijab', '2379e8', 'warm', 'shirtCrewNeck', 'ffffff', '#FFC9E8', { eyes: 'happy' }],
  ['curly', AUBURN, 'fair', 'collarAndSweater', '1fa855', '#A8E6FF'],
  ['bun', BLACK, 'brown', 'shirtCrewNeck', 'e83e8c', '#BFF2C9', { glasses: 'round' }],
  ['fro', BLACK, 'deep', 'blazerAndShirt', '262e33', '#FFD66E'],
  ['longButNotTooLong', BLOND, 'fair', 'hoodie', 'ff7a72', '#E3CCFF', { eyes: 'happy' }],
  ['miaWallace', BLACK, 'fair', 'collarAndSweater', 'e5343f', '#B8F0EC', { mouth: 'twinkle' }],
  ['hijab', 'f7b016', 'brown', 'collarAndSweater', '144a9e', '#C9E4FF'],
  ['bigHair', BROWN, 'tan', 'shirtCrewNeck', '14b8a6', '#FFB3A8'],
  ['straight02', BROWN, 'warm', 'blazerAndShirt', '262e33', '#FFF0A8', { glasses: 'prescription02' }],
  ['dreads', BROWN, 'brown', 'hoodie', '9a7bff', '#FFCFE3', { eyes: 'happy' }],
  ['bob', BLACK, 'warm', 'shirtCrewNeck', 'f5741a', '#BFE6FF'],
  ['hijab', '1fa855', 'tan', 'blazerAndSweater', 'ffffff', '#FFD3B0', { glasses: 'prescription01' }],
  ['curvy', 'c93305', 'fair', 'collarAndSweater', '2379e8', '#D4F5B5', { eyes: 'happy' }],
  ['frida', BROWN, 'warm', 'shirtCrewNeck', '6540db', '#FFE3A3', { mouth: 'twinkle' }],
  ['straightAndStrand', BLACK, 'brown', 'collarAndSweater', 'f7b016', '#E0D2FF'],
  ['froBand', BROWN, 'deep', 'hoodie', '14b8a6', '#FFC2DD', { eyes: 'happy' }],
  ['hijab', 'a31826', 'fair', 'shirtCrewNeck', 'ffe066', '#BDF2D5', { mouth: 'twinkle' }],
];

/**
 * Turns the short row into the full options of portrait. Lists of one value leave nothing to
 * choose, so a person looks the same each time.
 */
export function featuresOf([top, topColor, skin, clothing, clothesColor, , extras = {}]: Person): Features {
  // The empty place skips the backdrop, which likeness paints itself. Without extras, a person has
  // default eyes, a smile, no beard and no glasses.
  const { beard, glasses, eyes = 'default', mouth = 'smile' } = extras;
  // The top may be hair or a hat, and the row does not say which, so both colours get the same
  // value. For a hijab in e83e8c, hatColor and hairColor are both e83e8c. Beard and glasses also
  // need their probability: 100 when the row names one, and 0 with an empty list otherwise, so
  // that chance decides neither.
  return {
    top: [top],
    hairColor: [topColor],
    hatColor: [topColor],
    skinColor: [SKINS[skin]],
    clothing: [clothing],
    clothesColor: [clothesColor],
    eyes: [eyes],
    eyebrows: ['defaultNatural'],
    mouth: [mouth],
    facialHair: beard ? [beard] : [],
    facialHairColor: [BLACK],
    facialHairProbability: beard ? 100 : 0,
    accessories: glasses ? [glasses] : [],
    accessoriesColor: ['262e33'],
    accessoriesProbability: glasses ? 100 : 0,
  };
}

export const backdropOf = (person: Person): string => person[5];

/** A square portrait from (0, 0) that also fits a round window. */
export function likeness(person: Person, size: number, starry = false): Markup {
  // Later entries cover earlier ones: the backdrop, a white glow fading outwards, the stars, then
  // the person. For a size of 200 the portrait is 208 large about (100, 104), so it starts at the
  // top edge and runs 8 past the bottom, which leaves no gap under the shoulders. The stars keep
  // inside a round window: the left one lies 0.38 of the size from the centre and is 0.07 large,
  // which stays below 0.5.
  return [
    rect(0, 0, size, size, 0, backdropOf(person)),
    rect(0, 0, size, size, 0, radial(fade('#fff', 0.6), fade('#fff', 0))),
    starry && [sparkle(size * 0.13, size * 0.4, size * 0.07), sparkle(size * 0.87, size * 0.56, size * 0.055)],
    portrait(featuresOf(person), size / 2, size * 0.52, size * 1.04),
  ];
}
