import { Allowance } from '../../core/Allowance';
import type { Server } from '../../core/Server';
import { SECOND } from '../../core/time';

/** How fast one player can write, in all chats together: faster than a thumb, and too slow to flood anyone. */
export const talkativeness = ({ uptime }: Server) => new Allowance(uptime, 15, 10 * SECOND);
