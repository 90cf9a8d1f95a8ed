import { GameMatchingMode } from '@/model/EnumLocator';
import { type ModeLook, TIERS } from './modeArt';

interface Look {
  look: ModeLook;
  /** Classic borrows Blitz's card and ribbon. */
  frame: ModeLook;
  name: string;
}

const CLASSIC: Look = { look: 'classic', frame: 'blitz', name: 'word_classic' };
const LOOKS: { [Mode in GameMatchingMode]?: Look } = {
  [GameMatchingMode.QUICK]: { look: 'blitz', frame: 'blitz', name: 'word_blitz' },
  [GameMatchingMode.MAGIC]: { look: 'magic', frame: 'magic', name: 'modes_magic' },
  [GameMatchingMode.GOLD_RUSH]: { look: 'goldrush', frame: 'goldrush', name: 'translate_219' },
};

export const lookOf = (mode: GameMatchingMode): Look => LOOKS[mode] ?? CLASSIC;

/** For each of a card's sprites, the name of its picture. The top tier is set in diamond. */
export function cardPictures(mode: GameMatchingMode, tier: number) {
  const { frame } = lookOf(mode);
  const best = tier === TIERS;
  return [
    ['bgSpr', best ? 'bg-game-best-diamond' : `bg-game-${frame}`],
    ['titleSpr', best ? 'bg-title-best' : `bg-title-${frame}`],
    ['typeHatSpr', `type-hat-${tier}`],
    ['typeTxtSpr', `type-game-${tier}`],
    ['playBtnSpr', best ? 'btn-play-diamond' : 'btn-play-green'],
  ] as const;
}
