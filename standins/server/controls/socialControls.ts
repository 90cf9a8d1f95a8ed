import type { Server } from '../core/Server';
import { conversations } from '../features/conversations';

/** Controls that act for other players. Any account will do, a robot's too. */
export function socialControls(server: Server) {
  const { sayInHall, sayTo, announceTo } = server.use(conversations);
  const account = (userId: string) => server.accounts.get(userId);

  return {
    sayInHall: (senderId: string, text: string) => sayInHall(account(senderId), text),
    sayTo: (senderId: string, receiverId: string, text: string) => sayTo(account(senderId), account(receiverId), text),
    /** A message of the official account. */
    announceTo: (receiverId: string, text: string) => announceTo(account(receiverId), text),
  };
}
