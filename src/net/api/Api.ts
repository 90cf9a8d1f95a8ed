import type { AccountApi } from './account';
import type { BackpackApi } from './backpack';
import type { ChatApi } from './chat';
import type { FriendsApi } from './friends';
import type { HallApi } from './hall';
import type { MatchApi } from './match';
import type { RankedApi } from './ranked';
import type { RewardsApi } from './rewards';
import type { RoomsApi } from './rooms';
import type { ShopApi } from './shop';
import type { TournamentApi } from './tournament';

/** What each path is sent and answers. The client and the stand-in server are both checked against it. */
export interface Api
  extends AccountApi,
    MatchApi,
    HallApi,
    RoomsApi,
    FriendsApi,
    ChatApi,
    ShopApi,
    RewardsApi,
    BackpackApi,
    RankedApi,
    TournamentApi {}

export type ApiPath = keyof Api;
export type RequestOf<P extends ApiPath> = Api[P]['request'];
export type ReplyOf<P extends ApiPath> = Api[P]['reply'];

/** Every reply of the API. */
export interface ApiEnvelope<Data = unknown> {
  code: number;
  /** For the player. */
  message?: string;
  data?: Data;
}

export enum ApiCode {
  Success = 200,
  InvalidToken = 10000,
  CountryChangedRecently = 30007,
}
