import { centred, emoji, outline, shadow } from '../lib';

/** Its white border shows a gift, even a black bomb, on any backdrop. */
export const sticker = (name: string, size: number) =>
  centred(size, shadow(size / 50, outline('#fff', size / 36, emoji(name, 0, -1, size * 0.86))));

/** The gifts that players throw to one another: the object, what it turns into on arrival, and what flies out of it. */
export const GIFTS: readonly (readonly [id: number, object: string, landed: string, bits: string])[] = [
  [100001, 'rose', 'bouquet', 'cherry-blossom'],
  [100002, 'tomato', 'tomato', 'tomato'],
  [100003, 'hot-beverage', 'hot-beverage', 'cookie'],
  [100004, 'bomb', 'collision', 'fire'],
  [100005, 'birthday-cake', 'birthday-cake', 'strawberry'],
  [100006, 'red-heart', 'sparkling-heart', 'red-heart'],
  [100007, 'crown', 'crown', 'gem-stone'],
  [100008, 'rocket', 'rocket', 'star'],
];
