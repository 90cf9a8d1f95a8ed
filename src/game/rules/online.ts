/** What the online client and its referee must agree on, beyond the moves themselves. */
import type { Color } from '@/model/wire/ludo';
import { GameMode } from './LudoDefine';
import type { PerCamp } from './LudoHelper';

/** How the wire names the camps. */
export const WIRE_COLORS: PerCamp<Color> = ['RED', 'GREEN', 'YELLOW', 'BLUE'];

/** Walking out of a Gold Rush costs this many stakes, at the shared rate. */
export const STAKES_FOR_QUITTING = 3;

/** How many of a camp's pieces must come home for it to take a place. */
export const piecesToWin = (mode: number): number => (mode === GameMode.Classic ? 4 : 1);
