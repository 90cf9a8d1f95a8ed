/** What the notices and events of this part of the game carry. */
export {};

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_LOGIN_RESP: undefined;
    APP_LOGIN_RECONNECTED: undefined;
    APP_LOGIN_AROUSE: undefined;
    APP_LOGIN_HTTP_LOGIN_NATIVE_BIND: undefined;
    APP_LOGIN_HTTP_LOGIN_NATIVE: undefined;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GameServerConnected: [];
    GameServerDisconnected: [];
    LoginSuccess: [];
    LoginSuccessWs: [];
    LoadingComplete: [];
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
