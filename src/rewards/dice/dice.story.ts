/*
 * Defines the gallery's stories of the dice game: the open and the locked table, the rules,
 * moments of a throw and its result, and a turntable dragged by pointer. The bet stories go
 * through the real play button, with the server told beforehand whether the bet wins.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { director, input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { turntable } from './scene/turntable.fixture';

async function open(stage: Stage, level = 5): Promise<void> {
  await stage.signIn({ level });
  // Totals below, on and above seven, so that the record shows the colours of all three options.
  for (const total of [4, 9, 7, 11, 2]) Apps.diceGameProxy.addBetRecord(total);
  await stage.open(UIID.DiceGameView);
}

/** Holds a bet's throw or its result, so many seconds after a node of it has appeared. */
const betAt =
  (node: string, seconds: number, won = true) =>
  async (stage: Stage) => {
    await open(stage);
    await stage.server.planBets(won);
    await stage.tap('startBtn');
    // A node can exist while it is hidden, as the scenery does between throws, so being active
    // counts too.
    await stage.until(() => [...director.scene.walk()].some((one) => one.name === node && one.activeInHierarchy));
    await stage.wait(seconds);
    const screens = [UIID.DiceGameView, UIID.DiceGameResultView].flatMap((id) => veltro.gui.get(id) ?? []);
    for (const part of screens.flatMap((screen) => [...screen.walk()]).flatMap(({ components }) => components)) {
      // Without timers and updates the components of these two screens stop where they are. A
      // screen that is not open adds none.
      part.unscheduleAllCallbacks();
      part.update = () => {};
    }
  };

/**
 * A throw gives way to its result after 3 seconds, so the dice at rest are taken at 2.2. Level 4
 * is one short of unlocking.
 */
export default {
  table: (stage) => open(stage),
  locked: (stage) => open(stage, 4),
  async rules(stage) {
    await open(stage);
    await stage.open(UIID.DiceGameRuleView);
  },
  tumbling: betAt('Bowl', 0.7),
  atRest: betAt('Bowl', 2.2),
  won: betAt('verdictTxt', 0.7),
  lost: betAt('verdictTxt', 0.6, false),
  async turnedByADrag(stage) {
    stage.show(turntable);
    await stage.wait(0.2);
    const { x, y } = (await stage.find('Live')).worldPosition;
    input.pointerDown({ x, y });
    input.pointerMove({ x: x + 35, y });
    input.pointerUp({ x: x + 35, y });
  },
} satisfies Stories;
