/** Starts, sign-ins and sign-outs. */
import { localStore } from '@/engine/localStore';
import { inBackground } from '@/engine/testing/stage';
import { UIID } from '@/model/UIID';
import { relaunch } from '@/startup/testing/launchClient';
import type { Way } from './moves';
import { dropLine, hasMoreGold, inMatch, inOwnRoom, inTournament, isOnline, isPlaying, sees } from './places';
import { after, facebookPlayer, newcomer } from './players';

/**
 * The full path picks the button inside the account dialog; the two sign-in ways press
 * `facebookBtn` by its bare name.
 */
const LINK = 'AccountDialogView/panel/loginMc/facebookBtn';

/**
 * Clears the store before the relaunch, so that the client starts with nothing kept from an
 * earlier run. In the other order it could start with the old data.
 */
function firstStart(): Promise<void> {
  localStore.clear();
  return relaunch();
}

/**
 * Ways with `relaunch` check that the client comes back to where the player was: the hall, a
 * match, a room or a tournament. `newcomer` and `facebookPlayer` serve as starts themselves,
 * without `after`. The hour in another app is given in seconds, 3600.
 */
export const STARTS: Record<string, Way> = {
  'first start, and the first "Play"': { from: newcomer, begin: firstStart, moves: ['playBtn'], until: isPlaying },
  'start as a guest': { from: after(), begin: relaunch, until: sees(UIID.Hall) },
  'start with a Facebook account': { from: facebookPlayer, begin: relaunch, until: sees(UIID.Hall) },
  'start in the middle of a match': { from: after(inMatch()), begin: relaunch, until: isPlaying },
  'start in a room': { from: after(inOwnRoom('40004')), begin: relaunch, until: sees(UIID.RoomView) },
  'start in a tournament': { from: after(inTournament), begin: relaunch, until: sees(UIID.RaceMain) },
  'sign-in with Facebook as a newcomer': { from: newcomer, moves: ['facebookBtn'], until: isPlaying },
  'the line drops in the hall': { from: after(), begin: dropLine, until: isOnline },
  'back after an hour in another app': { from: after(), begin: () => inBackground(3600), until: isOnline },
  'link a guest to Facebook': { from: after(), moves: ['settingBtn', 'loginOperationBtn', LINK], until: hasMoreGold },
  'sign out of Facebook, and in again': {
    from: facebookPlayer,
    moves: ['settingBtn', 'loginOperationBtn', 'facebookBtn'],
    until: sees(UIID.Hall),
  },
};
