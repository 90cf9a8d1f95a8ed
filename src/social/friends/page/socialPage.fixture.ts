import { enterHall } from '@/hall/testing/enterHall';
import { HallPageType } from '@/model/EnumLocator';
import type { Session, SignInOptions } from '@/startup/testing/launchClient';
import { FRIENDS_LIST } from '@/ui/hall/wayfinding';
import { findNode, findNodes, run, textsOf } from '@/ui/testing/startUi';

/** Long enough for a tab's two loads and for its rows to slide in, or for a row to slide out and be answered. */
export const SETTLE_SECONDS = 1.2;

interface PageOptions extends SignInOptions {
  pageSub?: number;
  language?: string;
  before?: (session: Session) => unknown;
}

/** The hall on its social page; on the friend list, unless another `pageSub` is named. */
export async function enterSocialPage({ pageSub = FRIENDS_LIST, ...options }: PageOptions = {}): Promise<Session> {
  const session = await enterHall({ ...options, params: { pageEnum: HallPageType.Friend, pageSub } });
  await run(SETTLE_SECONDS);
  return session;
}

/** The rows that have nodes, from the top down. */
export const rowsOf = (name: string) => findNodes(name).sort((above, below) => below.y - above.y);

export const readRows = (name: string) => rowsOf(name).map((row) => textsOf(row).join(' '));

/** A part of the row in which this nickname stands. */
export function partOfRow(name: string, nickname: string, part: string) {
  const row = findNodes(name).find((one) => textsOf(one).includes(nickname));
  if (!row) throw new Error(`No row reads "${nickname}", only ${readRows(name)}`);
  return findNode(part, row);
}
