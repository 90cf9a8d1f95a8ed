/** The names and numbers of the tracked events, as the analytics service knows them. */

export enum TATrackEvent {
  /**
   * These strings are sent as the event names, so a changed value starts a different event, while
   * a renamed member alters nothing that is sent.
   */
  APP_LAUNCH = 'app_launch',
  WEBSOCKET_CLOSE = 'websocket_close',
  WEBSOCKET_ERROR = 'websocket_error',
  WEBSOCKET_CONNECTED = 'websocket_connected',
  LOGIN_START = 'login_start',
  LOGIN_FAIL = 'login_fail',
  LOGIN_SUCCESS = 'login_success',
  FACEBOOK_GET_USER_INFO_FAIL = 'facebook_get_user_info_fail',
  APP_LAUNCH_TO_LOGIN_TO_HALL = 'launch_to_login_to_hall',
  OPEN_VIEW = 'open_view',
  GOOGLE_ORDER_OPERATE = 'google_order_operate',
  HOT_UPDATE_FAILED = 'hot_update_failed',
  CHECK_NETWORK_INFO_RESULT = 'check_network_info_result',
  APP_BACKGROUND = 'app_background',
  Gaming_NET_WS_CLOSE = 'gaming_net_ws_close',
}

/** The keys of the properties that go with every tracked event. */
export enum TAPublicProperty {
  IS_TEST = 'is_test',
  USER_ID = 'user_id',
  DEVICE_ID = 'device_id',
  CHANNEL = 'channel',
  VERSION = 'version',
  OS = 'os',
  OS_VERSION = 'os_version',
  DEVICE_MANUFACTURER = 'device_manufacturer',
  DEVICE_BRAND = 'device_brand',
  DEVICE_HARDWARE = 'device_hardware',
  LANGUAGE = 'language',
  HOT_UPDATE_VERSION = 'hot_update_version',
}

/** The milestones on the road from launch to the hall. */
export enum TALaunchToLoginToHallPath {
  /**
   * The number is sent as `userLoginPath`, and each is written out, so a new member does not shift
   * the others. They are identifiers, not a sequence: `bindAccount` reports 27 or 28 for a guest
   * who is already playing, although `OPEN_HALL` is 15.
   */
  APP_LAUNCH = 1,
  GET_DEVICE_INFO = 2,
  GET_DEVICE_INFO_RETURN = 3,
  LOAD_COMMON_RESOURCE_START = 4,
  LOAD_COMMON_RESOURCE_COMPLETE = 5,
  LOAD_GAME_JSON_CONFIG = 6,
  LOAD_GAME_EXTENSION_RESOURCE = 7,
  LOAD_GAME_RESOURCE = 8,
  LOAD_ALL_GAME_RESOURCE_COMPLETE = 9,
  REQUEST_LOGIN_GUEST = 10,
  REQUEST_LOGIN_TOKEN = 11,
  FACEBOOK_GET_INFO = 12,
  REQUEST_LOGIN_FACEBOOK = 13,
  HTTP_LOGIN_SUCCESS = 14,
  OPEN_HALL = 15,
  WS_CONNECT_START = 16,
  HOT_UPDATE_CHECK_CFG = 17,
  HOT_UPDATE_CHECK_CFG_FAILED = 18,
  HOT_UPDATE_CHECK = 19,
  HOT_UPDATE_CHECK_NO_NEED = 20,
  HOT_UPDATE_CHECK_NEED = 21,
  HOT_UPDATE_START = 22,
  HOT_UPDATE_SUCC = 23,
  HOT_UPDATE_FAILED = 24,
  GOOGLE_GET_INFO = 25,
  REQUEST_LOGIN_GOOGLE = 26,
  /**
   * `bindAccount` builds this name and the next from its provider: 'GOOGLE' gives
   * `REQUEST_BIND_LOGIN_GOOGLE`, hence 28. Renaming either breaks that lookup.
   */
  REQUEST_BIND_LOGIN_FACEBOOK = 27,
  REQUEST_BIND_LOGIN_GOOGLE = 28,
}

/**
 * Goes out as `loginType` with successful and failed logins alike, so the two can be compared by
 * kind.
 */
export enum TALoginType {
  GUEST = 1,
  TOKEN = 2,
  THIRD = 3,
}

export enum GoogleOrderOpeType {
  CREATE_ORDER = 1,
  CHECK_DELIVER = 2,
  CANCEL_ORDER = 3,
}

/**
 * Sent beside an `AppBackgroundParam`; the two are separate arguments, and no type ties a kind to
 * its text.
 */
export enum AppBackgroundType {
  Normal = 0,
  NewPlayerGame = 1,
}

export enum AppBackgroundParam {
  normal = 'normal',
  newPlayer_app_background = 'newPlayer_app_background',
}

export enum GamingNetWSCloseType {
  NewPlayer = 0,
}

export enum GamingNetWSCloseParam {
  newPlayer = 'newPlayer',
}
