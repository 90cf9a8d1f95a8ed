/** How binding a social account to the player has ended. */
export enum BindResult {
  Bound = 0,
  /** The social account has a player of its own. */
  Taken = 1,
  Failed = 404,
  /** It has, and signing in as that player failed. */
  SwitchFailed = 405,
  /** No server answered, which is no reason to sign the player out. */
  Unreachable = 408,
}
