/*
 * Maps prefab addresses to classes that are imported only on request, so the code of a screen or
 * of the dice scene loads when its address is first asked for.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/diceGame/DiceGameView': async () => (await import('./DiceGameView')).DiceGameView,
  'ui/listings/diceGame/DiceGameRuleView': async () => (await import('./DiceGameRuleView')).DiceGameRuleView,
  'ui/listings/diceGame/DiceGameResultView': async () => (await import('./DiceGameResultView')).DiceGameResultView,
  'diceGame/diceGame': async () => (await import('./scene/DiceManager')).DiceManager,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  // Merged into the shared interface; undefined marks a screen that opens without parameters.
  interface ScreenParams {
    [UIID.DiceGameView]: undefined;
    [UIID.DiceGameRuleView]: undefined;
    [UIID.DiceGameResultView]: undefined;
  }
}
