/** What became of an invitation to a host, or of its cancel. */
export enum CrushMatchingState {
  ReqFinish = 0,
  /** The request was never sent. */
  ReqNoFinish = 1,
  ReqOk = 2,
  ReqFail = 3,
  MatchingFail = 4,
  MatchingCancel = 5,
}
