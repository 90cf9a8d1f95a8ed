import { number, partial, type Shape, type Shaped, text } from '@/model/wire/shapes';
import { accountApi } from './account';
import { backpackApi } from './backpack';
import { chatApi } from './chat';
import type { Effect } from './common';
import { friendsApi } from './friends';
import { hallApi } from './hall';
import { matchApi } from './match';
import { rankedApi } from './ranked';
import { rewardsApi } from './rewards';
import { roomsApi } from './rooms';
import { shopApi } from './shop';
import { tournamentApi } from './tournament';

/** What each path is sent and answers. The client and the stand-in server are both checked against it. */
const API = {
  ...accountApi,
  ...backpackApi,
  ...chatApi,
  ...friendsApi,
  ...hallApi,
  ...matchApi,
  ...rankedApi,
  ...rewardsApi,
  ...roomsApi,
  ...shopApi,
  ...tournamentApi,
};

type Api = typeof API;

export type ApiPath = keyof Api;
export type RequestOf<P extends ApiPath> = NonNullable<Api[P]['request']>[0];
export type ReplyOf<P extends ApiPath> = Shaped<Api[P]['reply']>;

/** Every reply of the API. */
export interface ApiEnvelope<Data = unknown> {
  code?: number;
  /** For the player. */
  message?: string;
  data?: Data;
}

export enum ApiCode {
  Success = 200,
  InvalidToken = 10000,
  CountryChangedRecently = 30007,
}

/** What a request to the path does on the server. */
export const effectOf = (path: ApiPath): Effect => API[path].effect;

export const isApiPath = (path: string): path is ApiPath => Object.hasOwn(API, path);

/** Narrows a reply to what its path promises. Nothing when it is no record. */
export function readEnvelope(path: ApiPath, json: unknown): ApiEnvelope | undefined {
  const data: Shape<unknown> = API[path].reply;
  return partial({ code: number, message: text, data }).read(json);
}
