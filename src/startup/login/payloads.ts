/** What the events of this part of the game carry. */
export {};

/**
 * Merges into the framework's interface: each key is an event's name, and its tuple lists the
 * arguments in order. An empty tuple means that the event carries nothing.
 */
declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GameServerConnected: [];
    GameServerDisconnected: [];
    LoginSuccess: [];
    LoginSuccessWs: [];
    LoadingComplete: [];
    /**
     * Failure has its own event.
     */
    LoginAppBindSuccess: [result: 'suc'];
    LoginAppBindFail: [];
    LoginAppSuccess: [];
    LoginAppFail: [];
    LoginApp_Facebook: [success: boolean];
    LoginApp_Google: [success: boolean];
    LoginApp_Apple: [success: boolean];
    NetOff: [];
    NetOffPopUp: [];
    NetOpenPopUp: [];
    NetOpen: [];
    LoadingOk: [];
    SkipUpdate: [];
  }
}
