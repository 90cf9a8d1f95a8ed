/*
 * Builds a rounded plate with a text box on the left and a send button on the right. The box takes
 * whatever width the fixed button and three insets leave over.
 */
import { EditBox, Label } from '@/engine';
import { button, COLORS, label, link, type Placement, plate, use } from '@/ui/kit';

const SEND_WIDTH = 164;
const INSET = 10;
const TEXT_INSET = 22;

/**
 * For a plate 640 wide, the box is 640 - 164 - 30 = 446 wide and centred at -87, so it spans -310
 * to 136. The button spans 146 to 310, which leaves 10 at both edges and between the two.
 */
function idBox(w: number) {
  const line = { w: w - 2 * TEXT_INSET, size: 28, align: 'left' } as const;
  const labels = { textLabel: link('iptTxt', Label), placeholderLabel: link('placeholderTxt', Label) };
  return plate(
    'idIpt',
    { x: -(SEND_WIDTH + INSET) / 2, w, h: 76, turns: 'both', with: [use(EditBox, { ...labels, maxLength: 32 })] },
    label('placeholderTxt', { ...line, text: 'friend_please_enter_player_id', color: COLORS.softInk }),
    label('iptTxt', { ...line, color: COLORS.ink, overflow: 'clamp' }),
  );
}

/** The box for a player's id, and the button that sends the request. */
export const idField = <Name extends string>(name: Name, w: number, placement: Placement) =>
  plate(
    name,
    { w, h: 96, radius: 32, color: COLORS.paper, ...placement },
    idBox(w - SEND_WIDTH - 3 * INSET),
    button('sendBtn', { text: 'friend_send', x: (w - SEND_WIDTH) / 2 - INSET, w: SEND_WIDTH, h: 76, turns: 'self' }),
  );
