/** What the notices and events of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** With true the piece highlights stop too. */
    APP_CLOSE_CHOOSE_EVENT: boolean | undefined;
    /** A client seat, here and in the next two. */
    APP_CLOSE_BREATHING_ANIMATION_EVENT: number;
    APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT: number;
    APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT: number;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    DAILY_MATCH_CLOSE: [];
  }
}
