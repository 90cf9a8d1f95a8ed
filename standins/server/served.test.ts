/*
 * Checks that the server answers the client's paths and hears the schema's requests, except for
 * the listed gaps. Both tests compare whole sets, so the lists have to be exact: a new gap fails,
 * and so does an entry that has come to be served.
 */
import { expect, test } from 'vitest';
import { MsgId } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import { FIELDS } from '@/net/proto/ludo.fields';
import { testServer } from './testing/TestPlayer';

const ONLY_NAMED = 'the table of paths names it, and nothing sends it';
const NO_SCREEN = 'a proxy can send it, but no screen asks for that or reads the reply';

const UNSERVED_PATHS = {
  '/game/checkMatch': ONLY_NAMED,
  '/game/room/close': ONLY_NAMED,
  '/invite': ONLY_NAMED,
  '/pay/getRechargeList': ONLY_NAMED,
  '/task/listInvite': ONLY_NAMED,
  '/user/profile/info': NO_SCREEN,
  '/crush/inviteAnchor': NO_SCREEN,
  '/crush/queryAnchorNum': NO_SCREEN,
  '/game/batchQueryRooms': NO_SCREEN,
  '/newUser/signInNew': NO_SCREEN,
  '/newUser/listBattlePassInfo': NO_SCREEN,
  '/newUser/finishBattlePass': NO_SCREEN,
};

const NEVER_SENT = 'the schema has it, and the client never sends it';

const UNHEARD_MESSAGES = {
  Echo: NEVER_SENT,
  GameConf: NEVER_SENT,
  GameRoomData: NEVER_SENT,
  PlayerSurrenders: NEVER_SENT,
};

test('every path of the client is served, but for those listed here', () => {
  const { join } = testServer();
  // A newly joined player asks each path, so an earlier sign-out or deletion cannot spoil the
  // answer. Only this exact message counts as unserved; any other refusal passes.
  const unserved = Object.values(Routing.apis).filter((path) => join().ask(path).message === 'There is no such path.');
  expect(new Set(unserved)).toEqual(new Set(Object.keys(UNSERVED_PATHS)));
});

test('every request of the schema is heard, but for those listed here', () => {
  const { sockets } = testServer().server;
  // Ids whose name plus `Req` is not in `FIELDS` are passed over.
  const unheard = Object.entries(MsgId).filter(([name, cmd]) => `${name}Req` in FIELDS && !sockets.hears(cmd));
  expect(new Set(unheard.map(([name]) => name))).toEqual(new Set(Object.keys(UNHEARD_MESSAGES)));
});
