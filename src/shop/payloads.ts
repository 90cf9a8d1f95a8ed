/** What the notices and events of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** The cost type of the lucky bag whose bubble opened. */
    APP_UPDATE_SHOP_EGGINFOACTIVE: number;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GotVIP: [];
  }
}
