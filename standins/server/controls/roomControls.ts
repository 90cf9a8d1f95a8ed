import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { roomInvitations } from '../rooms/invitations';
import { roomRobots } from '../rooms/roomRobots';
import { rooms } from '../rooms/rooms';

/** Controls over private and VIP rooms. */
export function roomControls(server: Server) {
  const { accounts } = server;
  const { get, placeOf, seat, close } = server.use(rooms);
  const { strangerTo, dawdlers } = server.use(roomRobots);
  const { host, hostAndInvite } = server.use(roomInvitations);

  return {
    /** The room in which the player sits. */
    roomOf: (userId: string) => placeOf(accounts.get(userId))?.room.recordFor(accounts.get(userId)),
    /** Opens a room with this robot or person in the owner's seat, and gives its code. */
    openRoom: (ownerId: string, entranceId?: string) => host(accounts.get(ownerId), entranceId).roomId,
    /** Likewise, and sends the other player its invitation. */
    inviteToRoom: (ownerId: string, invitedId: string, entranceId?: string) =>
      hostAndInvite(accounts.get(ownerId), accounts.get(invitedId), entranceId).roomId,
    /** Gives the robot's id. It gets ready after a moment, unless it is kept from that. */
    seatRobot(roomId: string, { ready = true } = {}) {
      const room = get(roomId);
      const robot = strangerTo(room) ?? refuse('No robot is free.');
      if (!ready) dawdlers.add(robot);
      seat(room, robot);
      return robot.userId;
    },
    closeRoom: (roomId: string) => close(get(roomId)),
  };
}
