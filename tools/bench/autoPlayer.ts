/** Plays from inside the page, where nothing can move between the look and the tap. */
import type { Page } from '@playwright/test';
import type { MatchPlan } from '@standins/server/match/plan';
import type { MatchPlayer } from '../../e2e/support/MatchPlayer';
import type {} from '../handle/handle';

const IN_A_MATCH = ['markBtn', 'throwBtn', 'chooseDiceList/DiceView', 'EffectHalo'];
const WAYS_OUT = ['blackBgBtn', 'notBtn', 'closeBtn'];
const LOOK_MS = 200;
const CLASSIC_FOR_FOUR = 11006;
const SEATS = [0, 1, 2, 3];

const onTheTrack = SEATS.flatMap((seat) => [1, 2, 3, 4].map((piece) => [100 * (seat + 1) + piece, [seat, 2 * piece]]));
const MID_GAME: MatchPlan = { seats: SEATS, first: 0, quiet: false, pieces: Object.fromEntries(onTheTrack) };

/** Runs in the page: taps the first of these that can be tapped. */
function tapFirst(paths: string[]): void {
  const due = paths.find((path) => ludo.find(path)?.reachable);
  const box = due && ludo.node(due)?.worldBounds;
  if (!box) return;
  const centre = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  ludo.input.pointerDown(centre);
  ludo.input.pointerUp(centre);
}

/** From now on the page plays its own turns. */
export const playByItself = (page: Page) =>
  page.evaluate(`setInterval(${tapFirst}, ${LOOK_MS}, ${JSON.stringify(IN_A_MATCH)})`);

/** Enters a match with every piece on the track, and leaves the page to play it. */
export async function playMatchOfFour(player: MatchPlayer): Promise<void> {
  await player.game.server.controls.setSearchTime(0);
  await player.search(CLASSIC_FOR_FOUR, MID_GAME);
  await playByItself(player.game.page);
}

export const closeTopScreen = (page: Page) => page.evaluate(tapFirst, WAYS_OUT);
