import { ChatType } from '@/model/records/chatRecords';
import type { Server } from '../core/Server';
import type { Card } from '../features/chat/chatCards';
import { conversations } from '../features/conversations';
import { reports } from '../features/profile/reports';

/** Controls that speak for other players, and show what they have written. Any account will do, a robot's too. */
export function socialControls(server: Server) {
  const { sayInHall, sayTo, announceTo } = server.use(conversations);
  const account = (userId: string) => server.accounts.get(userId);

  return {
    sayInHall: (senderId: string, text: string) => sayInHall(account(senderId), text),
    sayTo: (senderId: string, receiverId: string, text: string) => sayTo(account(senderId), account(receiverId), text),
    /** A line of a host conversation. */
    sayAsHost: (hostId: string, receiverId: string, text: string) =>
      sayTo(account(hostId), account(receiverId), text, ChatType.CrushChat),
    /** Any card, unchecked: to one player, or without a receiver to the hall. */
    sendCard(senderId: string, card: Card, receiverId?: string): void {
      if (receiverId) sayTo(account(senderId), account(receiverId), card);
      else sayInHall(account(senderId), card);
    },
    /** What players have reported of one another, oldest first. */
    reports: () => structuredClone(server.use(reports).filed),
    /** A message of the official account. */
    announceTo: (receiverId: string, text: string) => announceTo(account(receiverId), text),
  };
}
