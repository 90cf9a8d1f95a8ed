/** The vocabulary of every board. These numbers travel unchanged between referee, screens and prediction. */

export enum GameMode {
  Classic = 0,
  Blitz = 2,
  GoldRush = 4,
  Magic = 5,
  Arrow = 6,
}

export enum PlayMode {
  Single2,
  Single3,
  Single4,
  Team2v2,
}

export enum OperateMode {
  Auto,
  Manual,
}

/** Which setup screen started an offline match. */
export enum RobotMode {
  Player,
  Robot,
}

/** Who controls one camp. */
export enum RobotType {
  Player,
  Robot,
}

export enum TeamIndex {
  Team1,
  Team2,
  Team3,
  Team4,
}

export enum DiceIndex {
  Min,
  One,
  Two,
  Three,
  Four,
  Five,
  Six,
  Max,
}

/** In play order. `Min` stands for no camp, `Max` for the number of camps and for a winner not yet found. */
export enum CampIndex {
  Min = -1,
  Red,
  Green,
  Yellow,
  Blue,
  Max,
}

export enum SpecialGridIndex {
  Final = -6,
  TurnTeleportEnd = -1,
  Zero = 0,
  Start = 2,
  StraightTeleport = 6,
  StraightTeleportEnd = 7,
  Safe = 10,
  TurnTeleport = 11,
  Nest1 = 13,
  Nest2 = 14,
  Nest3 = 15,
  Nest4 = 16,
}

export enum MoveEvent {
  EatPiece,
  /** The straight arrow, across a corner. */
  EnterTeleport1,
  /** The turn arrow, into the home stretch. */
  EnterTeleport2,
  EnterFinal,
}

/** A cell: the camp in whose frame it is counted, and its id there (home stretch < 0, track 0 to 12, nests above). */
export interface Grid {
  readonly camp: CampIndex;
  readonly gid: number;
}

export const CAMPS = [CampIndex.Red, CampIndex.Green, CampIndex.Yellow, CampIndex.Blue] as const;

/** The last track cell of a camp's frame; the next step is cell 0 of the next camp. */
export const LAST_TRACK_GRID = 12;

/** This many sixes in one turn end it. */
export const SIXES_THAT_FORFEIT = 3;

const eachAlone = (...camps: CampIndex[]) => camps.map((camp, team) => ({ camp, team }));

/** The camps that take part, in seat order, with their teams. */
export const SEATS: Record<PlayMode, readonly { camp: CampIndex; team: TeamIndex }[]> = {
  [PlayMode.Single2]: eachAlone(CampIndex.Red, CampIndex.Yellow),
  [PlayMode.Single3]: eachAlone(CampIndex.Red, CampIndex.Green, CampIndex.Yellow),
  [PlayMode.Single4]: eachAlone(...CAMPS),
  // Those who sit opposite play together.
  [PlayMode.Team2v2]: CAMPS.map((camp) => ({ camp, team: camp % 2 })),
};
