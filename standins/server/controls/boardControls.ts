import { climbed, rankOf } from '@/ui/ranks/ladder';
import type { Server } from '../core/Server';
import { LONGEST_BOARD } from '../features/boards/leaderboards';
import { WEEKLY_BOARDS, type WeeklyBoard, weeks } from '../features/boards/weeks';

const FIRST_PORTRAIT = 106001;
const PORTRAITS = 20;

/** Controls over the leaderboards. The ladder's follows `setAccount({ rank })` and `endSeason`. */
export function boardControls(server: Server) {
  const { accounts } = server;
  const { add, scoreOf, end } = server.use(weeks);

  return {
    setScore(userId: string, board: WeeklyBoard, score: number) {
      const account = accounts.get(userId);
      add(board, account, score - scoreOf(board, account));
    },
    endWeek: () => end(),
    /** Adds a hundred players, each with a place on all four boards. */
    fillBoards() {
      for (let number = 1; number <= LONGEST_BOARD; number++) {
        const account = accounts.create({ nickname: `Player ${number}`, rank: climbed(rankOf(), number) });
        account.equipment.avatar = FIRST_PORTRAIT + (number % PORTRAITS);
        for (const board of WEEKLY_BOARDS) add(board, account, 1000 + 10 * number);
      }
    },
  };
}
