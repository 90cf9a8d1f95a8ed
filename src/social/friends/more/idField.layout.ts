import { button, COLORS, inputField, type Placement, plate } from '@/ui/kit';

const SEND_WIDTH = 164;
const INSET = 10;

/** The box for a player's id, and the button that sends the request. */
export const idField = <Name extends string>(name: Name, w: number, placement: Placement) =>
  plate(
    name,
    { w, h: 96, radius: 32, color: COLORS.paper, ...placement },
    inputField('idIpt', {
      x: -(SEND_WIDTH + INSET) / 2,
      w: w - SEND_WIDTH - 3 * INSET,
      size: 28,
      maxLength: 32,
      placeholder: 'friend_please_enter_player_id',
    }),
    button('sendBtn', { text: 'friend_send', x: (w - SEND_WIDTH) / 2 - INSET, w: SEND_WIDTH, h: 76 }),
  );
