/** What the notices and events of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_RACE_REQ_ENTER_ROOM: { battleId: string; roomId: string };
    /** The room's code. */
    APP_RACE_REQ_LEAVE_ROOM: string;
    /** The tournament's play number. */
    APP_RACE_OPEN_COMPLETE_ROOM: string;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    /** The whole room has come again while its screen is open. */
    RaceRoomDataUpdate: [];
    RaceRoomPlayerChange: [];
    RaceRoomStatusUpdate: [];
    RaceRoomBracketInfoUpdate: [isFinal: boolean];
  }
}
