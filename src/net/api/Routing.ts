import type { ApiPath } from './Api';

/** Every path of the JSON API, by the key that senders name it with. */
export class Routing {
  static readonly apis = {
    // Start-up, signing in and what a session preloads
    ServerTime: '/support/bizCfg/getTime',
    capital: '/user/profile/capital',
    getDefaultInitConfig: '/support/bizCfg/getDefaultInitConfig',
    Client: '/index/client',
    client: '/index/client',
    AccountExist: '/index/accountExist',
    TokenLogin: '/authz/login/autoLogin',
    GuestLogin: '/authz/login/guestLogin',
    ThirdLogin: '/authz/login/loginByApp',
    BindThirdApp: '/authz/login/bindThirdApp',
    Logout: '/authz/logout',
    DelAccount: '/authz/delAccount',
    fcmTokenReport: '/user/profile/fcmTokenReport',
    versionComparision: '/support/bizCfg/versionComparison',

    // Finding, leaving and returning to a match
    Matching: '/game/match',
    CancelMatch: '/game/cancelMatch',
    CheckMatch: '/game/checkMatch',
    RoomRounds: '/seat/userRoomInfo',
    LevelRoom: '/game/room/leave',
    handleRematch: '/game/handleRematch',
    computeLevel: '/user/profile/computeLevel',

    // The hall: its activities, red dots, announcements and settings
    ActivityQuery: '/index/config',
    capitalRedPoint: '/index/getCapitalRedPoint',
    realTimeInfo: '/user/profile/realTimeInfo',
    receiveOfficialCoin: '/index/receiveOfficialCoin',
    ActivityCode: '/activityCode/exchange',
    showHomeWindow: '/index/showHomeWindow',
    randomMarquee: '/index/randomMarquee',
    finishGuideReport: '/index/finishGuideReport',
    RedPoint: '/index/redPoint',
    RedPointAck: '/index/redPointAck',
    feedback: '/user/profile/feedback',
    listFeedbackOption: '/user/profile/listFeedbackOption',

    // Private and VIP rooms
    RoomClose: '/game/room/close',
    RoomInfo: '/seat/room/info',
    SeatLeave: '/seat/leave',
    CreateRoom: '/game/room/create',
    SeatJoin: '/seat/join',
    SeatReady: '/seat/ready',
    SeatCancelReady: '/seat/cancel/ready',
    SeatGameStart: '/seat/game/start',
    RandomJoin: '/game/room/random',
    invitePlay: '/game/room/invitePlay',
    VIPRoomSearch: '/game/room/search',
    listRecUserInfo: '/game/listRecUserInfo',
    kickOut: '/seat/kickOut',

    // Friends, profiles and gifts
    UserInfo: '/user/profile/info',
    PlayerInfo: '/user/profile/detail',
    getUserInfoCard: '/user/profile/getUserInfoCard',
    likeUser: '/like/likeUser',
    Renew: '/user/profile/renew',
    GiftConfig: '/gift/listGiftConfig',
    GiftSend: '/gift/sendGift',
    Invite: '/invite',
    Report: '/user/profile/report',
    FriendsList: '/friend/list',
    RecommendFriendsList: '/friend/recommend',
    getAvailableFreeCoin: '/friend/getAvailableFreeCoin',
    receiveFreeCoin: '/friend/receiveFreeCoin',
    sendFreeCoin: '/friend/sendFreeCoin',
    AddFriend: '/friend/addFriend',
    DelFriend: '/friend/remove',
    FriendsApply: '/friend/listApply',
    FriendsUpdateApply: '/friend/updateApply',

    // Conversations and hosts
    DispatchOrder: '/game/handleDispatchOrder',
    acceptMatch: '/game/acceptMatch',
    queryAnchorList: '/crush/queryAnchorList',
    getCrushAnchor: '/crush/getCrushAnchor',
    getCrushVoice: '/crush/getCrushVoice',
    inviteAnchor: '/crush/inviteAnchor',
    queryAnchorNum: '/crush/queryAnchorNum',
    batchQueryRooms: '/game/batchQueryRooms',
    batchQueryRoomsV2: '/game/v2/batchQueryRooms',
    listByUsersId: '/friend/listByUserIds',

    // The shop, payment and VIP membership
    RechargeList: '/pay/getRechargeList',
    CreateOrder: '/order/createOrder',
    CancelOrder: '/googlepay/cancelGoogleOrder',
    VIPDetail: '/vip/detail',
    ReceiveVIPRewards: '/vip/receiveDailyRewards',
    listSpecialPacks: '/pay/listSpecialPacks',
    listSpecialPacksV2: '/pay/listSpecialPacksV2',
    queryLuckyBag: '/lottery/queryLuckyBag',
    exchangeLuckyBag: '/lottery/exchangeLuckyBag',
    GoogleBuy: '/googlepay/orderAcknowledge',
    AppleBuy: '/applepay/payment',

    // Tasks, sign-in, relief and the dice game
    queryNewBieTask: '/task/queryNewBieTask',
    ActivitySignList: '/newUser/listSignInfoNew',
    ActivitySign: '/newUser/signInNew',
    receiveAlms: '/userCapital/receiveAlms',
    GetPassesRewards: '/newUser/finishBattlePass',
    GetPassesInfo: '/newUser/listBattlePassInfo',
    taskQueryRecord: '/task/queryRecord',
    listInvite: '/task/listInvite',
    getRealtimeTaskInfo: '/task/getRealtimeTaskInfo',
    finishOnlineRealtime: '/task/finishOnlineRealtime',
    taskReceiveReward: '/task/receiveReward',
    taskAdNotify: '/task/adNotify',
    taskListAdTask: '/task/listAdTask',
    levelRewardConfig: '/task/levelRewardConfig',
    getSignInfo: '/sign/getSignInfo',
    dailySignIn: '/sign/dailySignIn',
    throwDice: '/dice/game/play',
    goldRushAlmsRec: '/userCapital/goldRushAlmsRec',
    queryGrAlmsRecTimes: '/userCapital/queryGrAlmsRecTimes',

    // What a player owns and wears
    PropList: '/user/backpack/listProp',
    userEquip: '/user/backpack/userEquip',
    getProp: '/user/backpack/getProp',
    HonorList: '/user/backpack/listHonor',
    HonorEquip: '/user/backpack/equipHonor',
    HonorSendFragment: '/user/backpack/sendFragment',
    HonorSynthesis: '/user/backpack/synthesis',
    HonorPropRecord: '/user/backpack/propRecord',
    buyFragment: '/user/backpack/buyFragment',

    // Leaderboards, ranked matches and their chests
    multiGlobalRanks: '/leaderboard/multiGlobalRanks',
    friendsRanks: '/leaderboard/friendsRanks',
    globalRanks: '/leaderboard/globalRanks',
    rankConfigs: '/leaderboard/rankConfigs',
    userRank: '/leaderboard/userRank',
    listChestConfig: '/chest/listChestConfig',
    listUserChests: '/chest/listUserChests',
    unlockChest: '/chest/unlockChest',
    forceFinishTask: '/chest/forceFinishTask',
    openChest: '/chest/openChest',
    rankUserRank: '/rank/userRank',
    seasonRewardConfig: '/rank/seasonRewardConfig',

    // Tournaments
    getTournamentConfig: '/support/bizCfg/getTournamentConfig',
    tournamentQueryRoom: '/tournament/queryRoom',
    tournamentQueryCreated: '/tournament/queryCreated',
    tournamentQueryJoined: '/tournament/queryJoined',
    tournamentCreate: '/tournament/create',
    tournamentRoomDetailInfo: '/tournament/queryTourDetail',
    tournamentSearch: '/tournament/search',
    tournamentJoin: '/tournament/join',
    tournamentLeave: '/tournament/leave',
  } as const satisfies Record<string, ApiPath>;
}

const { apis } = Routing;

/** These take their parameters as a query; all other paths are posted. */
const GET_PATHS = [
  apis.RoomInfo,
  apis.ActivityQuery,
  apis.ActivitySignList,
  apis.getSignInfo,
  apis.dailySignIn,
  apis.GetPassesInfo,
  apis.RedPoint,
] as const;

export const methodOf = (path: string) => (GET_PATHS.some((get) => get === path) ? 'GET' : 'POST');
