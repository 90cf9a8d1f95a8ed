import { number, partial, type Shaped, text } from '@/model/wire/shapes';
import { accountApi } from './account';
import { backpackApi } from './backpack';
import { chatApi } from './chat';
import type { Call } from './common';
import { friendsApi } from './friends';
import { hallApi } from './hall';
import { matchApi } from './match';
import { rankedApi } from './ranked';
import { rewardsApi } from './rewards';
import { roomsApi } from './rooms';
import { shopApi } from './shop';
import { tournamentApi } from './tournament';

/** Every path, by the key that senders name it with. The client and the stand-in server are both checked against it. */
export const API = {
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

type Api = { [Key in keyof typeof API as (typeof API)[Key]['path']]: (typeof API)[Key] };

export type ApiPath = keyof Api;
export type RequestOf<P extends ApiPath> = NonNullable<Api[P]['request']>[0];
export type ReplyOf<P extends ApiPath> = Shaped<Api[P]['reply']>;

const calls = new Map<string, Call>(Object.values(API).map((call) => [call.path, call]));

export const isApiPath = (path: string): path is ApiPath => calls.has(path);

export const callTo = (path: ApiPath): Call => calls.get(path) as Call;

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

/** Narrows a reply to what its path promises. Nothing when it is no record. */
export function readEnvelope(path: ApiPath, json: unknown): ApiEnvelope | undefined {
  return partial({ code: number, message: text, data: callTo(path).reply }).read(json);
}
