export enum TaskStatus {
  /** Its day is not open yet. */
  Locked = -1,
  NotStarted = 0,
  UnderWay = 1,
  Claimable = 2,
  Claimed = 3,
}
