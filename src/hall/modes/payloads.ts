/** What the notices of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** The entrance id. */
    APP_SCHEMA_MATCHING: number;
  }
}
