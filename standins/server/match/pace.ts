/** The client draws each message as it arrives, so the server paces the match: these are its animations' lengths. */

import { SpecialGridIndex } from '@/game/rules/LudoDefine';
import type { PieceLeg } from '@/game/rules/legs';
import type { GameConfResp } from '@/model/wire/ludo';

export const CONFIG = {
  throwCostTime: 10,
  reThrowCostTime: 1,
  chooseChessCostTime: 10,
  /** Diamonds. */
  reThrowPrice: [3, 8, 13, 20, 30, 50, 50, 50],
  maxReThrowNum: 8,
  imUnlockPrice: 10,
  chatPrice: 50,
  freeChatNum: 5,
  settleAnimationTime: 10,
} satisfies GameConfResp;

/** Milliseconds. */
export const PACE = {
  /** For everyone's match screen to open. */
  arrival: 12_000,
  opening: 2200,
  /** For a returning player's seats to load. */
  reentry: 800,
  thought: 600,
  roll: 750,
  /** To read the last face before the turn passes. */
  handover: 600,
  /** The client's board ignores a tap that follows another too closely, so it is not asked for one. */
  betweenChoices: 1300,
  nestExit: 350,
  step: 170,
  leapStep: 100,
  landing: 300,
  teleport: 600,
  capture: 1900,
  card: 2000,
  coins: 1900,
  topUp: 32_000,
  robotGivesUp: 3000,
  /** For the white flag and the bankruptcy mark, before the result covers them. */
  ruin: 2200,
  /** For a wrongly predicted move to finish before it is put right. */
  correction: 2000,
  result: 1500,
};

/** The shortest leap to the goal takes as long as two cells. */
const LEAST_STEPS = 2;

export function msOfLeg({ type, to }: PieceLeg, steps: number): number {
  if (type === 'EXIT_NEST') return PACE.nestExit;
  if (type === 'TELEPORT') return PACE.teleport;
  if (type === 'BE_HITTED') return PACE.capture;
  return Math.max(steps, LEAST_STEPS) * (to.gid === SpecialGridIndex.Final ? PACE.leapStep : PACE.step) + PACE.landing;
}
