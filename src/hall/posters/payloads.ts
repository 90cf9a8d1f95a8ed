/** What the notices and events of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_OTHER_SURPRISED_TRICK_EVENT: undefined;
    APP_OTHER_GAME_START_TRICK_EVENT: undefined;
    /** With true the piece highlights stop too. */
    APP_CLOSE_CHOOSE_EVENT: boolean | undefined;
    /** A client seat, here and in the next two. */
    APP_CLOSE_BREATHING_ANIMATION_EVENT: number;
    APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT: number;
    APP_PROMPT_GIVE_DICE_EVENT: undefined;
    APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT: number;
    CHANGE_LANGUAGE: undefined;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    DAILY_MATCH_CLOSE: [];
  }
}
