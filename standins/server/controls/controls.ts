/*
 * Merges the control groups of the separate features into one flat object bound to a single
 * server, whose inferred type the HTTP client maps into promise-returning methods.
 */
import type { Server } from '../core/Server';
import { accountControls } from './accountControls';
import { boardControls } from './boardControls';
import { friendControls } from './friendControls';
import { hallControls } from './hallControls';
import { matchControls } from './matchControls';
import { networkControls } from './networkControls';
import { rankedControls } from './rankedControls';
import { rewardControls } from './rewardControls';
import { roomControls } from './roomControls';
import { socialControls } from './socialControls';
import { tournamentControls } from './tournamentControls';

/** What a test may do to the server. Arguments and results are JSON data, so that they also cross HTTP. */
export function controls(server: Server) {
  // Building this has effects: the network group subscribes to signals and takes over
  // `server.intercept`, so a second call would disconnect the first one's faults. Of two controls
  // with one name, the later spread wins.
  return {
    ...accountControls(server),
    ...boardControls(server),
    ...friendControls(server),
    ...hallControls(server),
    ...matchControls(server),
    ...networkControls(server),
    ...roomControls(server),
    ...rewardControls(server),
    ...rankedControls(server),
    ...socialControls(server),
    ...tournamentControls(server),
  };
}

export type Controls = ReturnType<typeof controls>;
