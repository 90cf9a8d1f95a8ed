import { named } from './named';

/** Effects on the match screen, and the language switch. */
export const eventNotices = named(
  'APP_OTHER_SURPRISED_TRICK_EVENT',
  'APP_OTHER_GAME_START_TRICK_EVENT',
  'APP_CLOSE_CHOOSE_EVENT',
  'APP_CLOSE_BREATHING_ANIMATION_EVENT',
  'APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT',
  'APP_PROMPT_GIVE_DICE_EVENT',
  'APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT',
  'CHANGE_LANGUAGE',
);
