/*
 * Puts the offline screens into the gallery in chosen states: setup screens, matches under way and
 * results. Stories of a match mostly go through begin, which enters it, waits for the board and
 * pushes the server to the first turn; throwAll then throws scripted dice, so a picture shows the
 * same values each time.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { VM } from '@/framework/vm/VM';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { CampIndex, GameMode, PlayMode, RobotType } from '../rules/LudoDefine';
import { LudoAgent } from './client/LudoAgent';
import { enterMatch } from './offline.fixture';
import { dice } from './server/dice';
import { LudoServer } from './server/LudoServer';
import { testSettleCompound } from './settle/sampleResults';

const { Player, Robot } = RobotType;
const FIRST_TURN_SECONDS = 2;
/**
 * Piece ids with their cells as camp_gid: 201, 202 and 301 share cell 8 of camp 1. Pieces left
 * out, such as 104, stay at their start.
 */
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
  // Fixed balances keep the money display the same from run to run.
  Object.assign(Monetary.Ins, { coin: 48_200, diamond: 120 });
  VM.add(Monetary.Ins.money, 'MONEY');
  return stage.open(id);
}

/** Opens a match on Red's first turn, without the wait that comes before it. */
async function begin(stage: Stage, ...match: Parameters<typeof enterMatch>): Promise<void> {
  enterMatch(...match);
  // The tick below goes straight to the server, past the agent's check for a board, so the wait
  // has to be made here.
  await stage.until(() => LudoAgent.inst.board?.isValid);
  LudoServer.inst.tick(FIRST_TURN_SECONDS);
}

async function throwAll(stage: Stage, ...values: number[]): Promise<void> {
  // The values are set before the first request. Seeing the last die means that the whole series
  // has been thrown.
  dice.script(...values);
  for (const _ of values) LudoAgent.inst.requestThrowDice({ camp: CampIndex.Red });
  await stage.find(`die-${values.at(-1)}`);
}

export default {
  async passAndPlay(stage) {
    await openSetup(stage, UIID.LofMatch);
  },
  async everyVariation(stage) {
    // Spreads the present settings first, so that only these two change, and does so before the
    // setup screen opens and reads them.
    globalThis.ludoSettings = { ...globalThis.ludoSettings, OFFLINE_COMPOUND: '1', OFFLINE_ARROW: '1' };
    await openSetup(stage, UIID.LofMatch);
    await stage.tap(`variation-${GameMode.GoldRush}`);
  },
  async versusComputer(stage) {
    await openSetup(stage, UIID.RobotMatch);
    await stage.tap(`count-${PlayMode.Single3}`);
  },
  async blitz(stage) {
    await begin(stage, GameMode.Blitz, PlayMode.Single2, {}, [Player, Robot]);
  },
  async twoMovesFromVictory(stage) {
    // The 3 would take 101 from 0_2 to 0_5, onto 301, and the 2 would then take 102 from 0_-4
    // home. The story stops before the first throw.
    dice.script(3, 2);
    await begin(stage, GameMode.Blitz, PlayMode.Single2, { 102: '0_-4', 301: '0_5' });
  },
  async choosingADie(stage) {
    await begin(stage, GameMode.Classic, PlayMode.Single4, MIDGAME);
    await throwAll(stage, 6, 3);
    // 102 stands on 0_5 and can use either the 6 or the 3, so the tap brings up the choice.
    await stage.tap('piece-102');
  },
  async goldRush(stage) {
    await begin(stage, GameMode.GoldRush, PlayMode.Single4);
    await throwAll(stage, 6);
  },
  async menu(stage) {
    enterMatch(GameMode.Arrow, PlayMode.Single3);
    await stage.tap('foldBtn');
  },
  result: (stage) =>
    stage.open(UIID.LofSettle, [
      { nickName: 'Player2', camp: CampIndex.Yellow, robotType: Player },
      { nickName: 'Player1', camp: CampIndex.Red, robotType: Player },
      { nickName: 'Robot1', camp: CampIndex.Green, robotType: Robot },
    ]),
  robotWon: (stage) =>
    stage.open(UIID.LofSettle, [
      { nickName: 'Robot1', camp: CampIndex.Yellow, robotType: Robot },
      { nickName: 'Player1', camp: CampIndex.Red, robotType: Player },
    ]),
  async goldRushResult(stage) {
    testSettleCompound();
    await stage.find('againBtn');
  },
} satisfies Stories;
