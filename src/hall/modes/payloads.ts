/** What the notices of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** The entrance id. */
    APP_SCHEMA_MATCHING: number;
    AUTO_JUMP: undefined;
    JUMP_TO_BLITZ_2: undefined;
    JUMP_TO_BLITZ_4: undefined;
    JUMP_TO_CLASSIC_2: undefined;
    JUMP_TO_CLASSIC_4: undefined;
    JUMP_TO_GOLD_RUSH: undefined;
    JUMP_TO_MAGIC: undefined;
  }
}
