import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { director, input } from '@/engine';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { turntable } from './scene/turntable.fixture';

async function open(stage: Stage, level = 5): Promise<void> {
  await stage.signIn({ level });
  for (const total of [4, 9, 7, 11, 2]) Apps.diceGameProxy.addBetRecord(total);
  await stage.open(UIID.DiceGameView);
}

/** Holds a bet's throw or its result, so many seconds after the dice have left the hand. */
const betAt = (seconds: number, won: boolean) => async (stage: Stage) => {
  await open(stage);
  await stage.server.planBets(won);
  await stage.tap('startBtn');
  await stage.until(() => Apps.diceGameProxy.betRecord.length > 5);
  await stage.wait(seconds);
  for (const node of director.scene.walk()) {
    for (const part of node.components) {
      part.unscheduleAllCallbacks();
      part.update = () => {};
    }
  }
};

export default {
  table: (stage) => open(stage),
  locked: (stage) => open(stage, 4),
  async rules(stage) {
    await open(stage);
    await stage.open(UIID.DiceGameRuleView);
  },
  tumbling: betAt(0.7, true),
  atRest: betAt(2.3, true),
  won: betAt(3.9, true),
  lost: betAt(3.9, false),
  async turnedByADrag(stage) {
    stage.show(turntable);
    await stage.wait(0.2);
    const { x, y } = (await stage.find('Live')).worldPosition;
    input.pointerDown({ x, y });
    input.pointerMove({ x: x + 35, y });
    input.pointerUp({ x: x + 35, y });
  },
} satisfies Stories;
