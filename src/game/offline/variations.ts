import type { Tone } from '@/ui/kit';
import { GameMode } from '../rules/LudoDefine';
import type { OfflinePicture } from './offlineArt';

export interface Variation {
  mode: GameMode;
  /** The language key of its name. */
  text: string;
  icon: OfflinePicture;
  tone: Tone;
  analytics: string;
}

/** The boards that can be played offline, in the order that they are offered. */
export const VARIATIONS: readonly Variation[] = [
  { mode: GameMode.Blitz, text: 'word_blitz', icon: 'blitz', tone: 'blue', analytics: 'ludo_offline_blitz' },
  { mode: GameMode.Classic, text: 'word_classic', icon: 'classic', tone: 'green', analytics: 'ludo_offline_classic' },
  {
    mode: GameMode.GoldRush,
    text: 'translate_219',
    icon: 'goldRush',
    tone: 'orange',
    analytics: 'ludo_offline_compound',
  },
  { mode: GameMode.Arrow, text: 'translate_382', icon: 'arrow', tone: 'pink', analytics: 'ludo_offline_arrow' },
];

export const variationOf = (mode: GameMode) => VARIATIONS.find((variation) => variation.mode === mode);

/** How many of its four pieces a camp must bring home. */
export const arrivalsToFinish = (mode: GameMode) => (mode === GameMode.Blitz ? 1 : 4);
