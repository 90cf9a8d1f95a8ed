import { CollectType } from '@/model/EnumLocator';

/** The menu's buttons in their order: the class, its name in the layout, its caption and its counter in `PromptRed`. */
export const MENU_CLASSES = [
  { type: CollectType.Dice, name: 'Dice', text: 'btn_dice', counter: 'dice' },
  { type: CollectType.Token, name: 'Tokens', text: 'btn_tokens', counter: 'piece' },
  { type: CollectType.Board, name: 'Boards', text: 'btn_boards', counter: 'chessboard' },
  { type: CollectType.Frame, name: 'Frames', text: 'btn_frames', counter: 'frame' },
  { type: CollectType.Avatar, name: 'Avatars', text: 'btn_avatars', counter: 'avatar' },
] as const;

export type MenuClass = (typeof MENU_CLASSES)[number];
