import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { VM } from '@/framework/vm/VM';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { GameMode, PlayMode, RobotType } from '../rules/LudoDefine';
import { enterMatch } from './offline.fixture';
import { dice } from './server/dice';

const { Player, Robot } = RobotType;
const MIDGAME = {
  101: '1_1',
  102: '0_5',
  103: '0_-6',
  201: '1_8',
  202: '1_8',
  203: '1_-2',
  301: '1_8',
  302: '3_10',
  401: '3_4',
};

function openSetup(stage: Stage, id: UIID.LofMatch | UIID.RobotMatch): Promise<unknown> {
  Object.assign(Monetary.Ins, { coin: 48_200, diamond: 120 });
  VM.add(Monetary.Ins.money, 'MONEY');
  return stage.open(id);
}

async function throwAll(stage: Stage, ...values: number[]): Promise<void> {
  dice.script(...values);
  for (const _ of values) {
    await stage.tap('throwBtn');
    await stage.wait(0.9);
  }
}

export default {
  async passAndPlay(stage) {
    dice.script(4, 1, 2);
    await openSetup(stage, UIID.LofMatch);
  },
  async everyVariation(stage) {
    globalThis.ludoSettings = { ...globalThis.ludoSettings, OFFLINE_COMPOUND: '1', OFFLINE_ARROW: '1' };
    await openSetup(stage, UIID.LofMatch);
    await stage.tap(`variation-${GameMode.GoldRush}`);
  },
  async versusComputer(stage) {
    await openSetup(stage, UIID.RobotMatch);
    await stage.tap(`count-${PlayMode.Single3}`);
  },
  async blitz(stage) {
    enterMatch(GameMode.Blitz, PlayMode.Single2, {}, [Player, Robot]);
    await stage.find('throwBtn');
  },
  async twoMovesFromVictory(stage) {
    dice.script(3, 2);
    enterMatch(GameMode.Blitz, PlayMode.Single2, { 102: '0_-4', 301: '0_5' });
    await stage.find('throwBtn');
  },
  async choosingADie(stage) {
    enterMatch(GameMode.Classic, PlayMode.Single4, MIDGAME);
    await throwAll(stage, 6, 3);
    await stage.tap('piece-102');
  },
  async goldRush(stage) {
    enterMatch(GameMode.GoldRush, PlayMode.Single4);
    dice.script(6);
    await stage.tap('throwBtn');
  },
  async menu(stage) {
    enterMatch(GameMode.Arrow, PlayMode.Single3);
    await stage.tap('foldBtn');
  },
  result: (stage) =>
    stage.open(
      UIID.LofSettle,
      ['Player2', 'Robot1', 'Player1'].map((nickName) => ({ nickName })),
    ),
  goldRushResult: (stage) =>
    stage.open(UIID.LofSettle, {
      rank: [120_000, 6000, -26_000, -100_000].map((compoundQuantity, seat) => ({
        nickName: `Player${seat + 1}`,
        compoundQuantity,
      })),
      compoundSharedRate: '64',
    }),
} satisfies Stories;
