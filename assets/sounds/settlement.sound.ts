/*
 * Gives the sounds of the result screen, keyed by the names that the settlement art exports.
 */
import { SettleSound } from '@/game/settlement/look/settlementArt';
import { type SoundTable, slide, sound, tune } from './score';

/**
 * In the win, the brass and bass share a start of 0.15 and a step of 0.11, so the bass's three
 * rests bring it in under the brass chord at 0.48. In the loss, the pad's second chord comes at 5
 * × 0.16 = 0.8 seconds, under the marimba's G4.
 */
export default {
  // Two party poppers, then the band.
  [SettleSound.win]: sound(
    { peak: 0.6, echo: 0.4 },
    [0, 0.09].map((at) => [slide('drum', 0.08, 320, 110, { at }), slide('wind', 0.25, 5000, 1800, { at, gain: 0.5 })]),
    tune('brass', 0.11, 'C5 C5 C5 F5+A4 - - G5+Bb4 - A5+F5+C5 - - - -', { at: 0.15, gain: 0.55 }),
    tune('bass', 0.11, '. . . F2 - - C3 - F2 - - -', { at: 0.15, gain: 0.5 }),
    tune('bell', 0.06, 'F6 A6 C7 F7 C7 F7', { at: 1.05, gain: 0.25 }),
  ),
  // It falls, and then looks up again.
  [SettleSound.lose]: sound(
    { peak: 0.36, echo: 0.4 },
    tune('marimba', 0.16, 'E5 C5 A4 - . G4 C5+E5 - -'),
    tune('pad', 0.16, 'A3+E4 - - - - C4+G4 - - -', { gain: 0.35 }),
  ),
  [SettleSound.count]: sound(
    { peak: 0.2, echo: 0.15 },
    tune('bell', 0.07, 'C6 E6 D6 F6 E6 G6 F6 A6 G6 B6 C7+G6 -'),
    tune('shaker', 0.14, '6000 6000 6000 6000 6000', { gain: 0.3 }),
  ),
  [SettleSound.like]: sound(
    { peak: 0.28 },
    slide('bubble', 0.08, 500, 1100),
    tune('bell', 0.06, 'E6 A6', { at: 0.06, gain: 0.4 }),
  ),
} satisfies SoundTable;
