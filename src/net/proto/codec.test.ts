/*
 * Pins down both codecs at the level of bytes and text: header layout, request numbering, which
 * field values survive a round trip, and what becomes of malformed input. Most binary cases go
 * through `receive`, which chains the two decoding steps; others call the record functions
 * directly.
 */
import fc from 'fast-check';
import { expect, test } from 'vitest';
import { type GameRoomDataNotifyResp, MsgId } from '@/model/wire/ludo';
import { writeFrame } from './frame';
import type { NetRequest } from './IProtocolHelper';
import { NetProtocolJson } from './NetProtocolJson';
import { NetProtocolProtobuf } from './NetProtocolProtobuf';
import { decodeRecord, encodeRecord, hasRecord } from './records';

function receive(received: unknown, respName: string) {
  const codec = new NetProtocolProtobuf();
  const message = codec.decodeCommon(received);
  if (message) codec.decodeCustom({ respName }, message);
  return message;
}

test('the header is little-endian, and only a request that awaits a reply takes an id', () => {
  const codec = new NetProtocolProtobuf();
  const push: NetRequest = { id: 0, cmd: MsgId.BuyBattlePassMsgNotify };
  const beat: NetRequest = { id: 1, cmd: MsgId.HeartBeat, reqName: 'HeartBeatReq', params: {} };
  codec.encode(push);
  // Encoded second, yet it gets id 1, because the push before it used up no number.
  codec.encode(beat);
  // The message id is 0x115b, written low byte first; with no record name or params the body is
  // empty, so the frame is just the six header bytes.
  expect(push.buffer).toEqual(Uint8Array.of(0x5b, 0x11, 0, 0, 0, 0));
  expect(beat.buffer).toEqual(Uint8Array.of(2, 0, 1, 0, 0, 0));
  // Bytes 255, 255 read as a signed 16-bit number give -1, the negated id of request 1.
  expect(receive(Uint8Array.of(2, 0, 255, 255, 0, 0).buffer, 'HeartBeatResp')).toMatchObject({ id: -1, resp: {} });
});

test('request ids wrap from 30000 to 2', () => {
  const codec = new NetProtocolProtobuf();
  // The counter is set to 1 at the limit and then incremented, so call 30,001 gives 2 and call
  // 30,002 gives 3; 1 is handed out only by the first call.
  expect(Array.from({ length: 30_002 }, () => codec.getRequestId()).slice(-3)).toEqual([30_000, 2, 3]);
});

test('zeros, negatives, long ids and times survive; absent fields and empty lists stay absent', () => {
  const record: GameRoomDataNotifyResp = {
    respCode: { errCode: 'SUCC' },
    battleId: '9223372036854775801',
    isPlayer: false,
    gameStartTime: 1_767_614_400_123,
    chessData: { chess: [{ id: 101, playerColor: 'RED', boardArea: 'BLUE', gridIndex: -6, layer: 0 }] },
  };
  const data = encodeRecord('GameRoomDataNotifyResp', { ...record, ownerId: undefined, cardData: { card: [] } });
  // Zeroes the length field, to show that the body is still read in full without it.
  const bytes = writeFrame({ cmd: MsgId.GameRoomDataNotify, id: 0, data }).fill(0, 4, 6);
  expect(receive(bytes, 'GameRoomDataNotifyResp')?.resp).toStrictEqual({ ...record, cardData: {} });
  // The loss lies outside the 32-bit range, so it has to travel as a 64-bit integer and come back
  // as a plain number.
  const loss = { winCoin: -5_000_000_000, coinAdd: 0 };
  expect(decodeRecord('GamePlayerResult', encodeRecord('GamePlayerResult', loss))).toStrictEqual(loss);
});

test('all but the client-only ids have a reply record', () => {
  const silent = Object.entries(MsgId).flatMap(([name, id]) => (hasRecord(`${name}Resp`) ? [] : [id]));
  expect(silent).toEqual([4, 18, 25, 30, 31, 39, 48, 50, 56, 60, 1012]);
});

test('malformed input decodes to nothing and never throws', () => {
  expect(receive('a text frame', 'LoginResp')).toBeUndefined();
  expect(receive(new ArrayBuffer(5), 'LoginResp')).toBeUndefined();
  // The body announces a field of 0x7f = 127 bytes but ends there, so the frame is read and only
  // `resp` is absent.
  expect(receive(Uint8Array.of(1, 0, 0, 0, 2, 0, 0x0a, 0x7f), 'LoginResp')?.resp).toBeUndefined();
  expect(receive(new ArrayBuffer(6), 'ThrowDiceResp')?.resp).toBeUndefined();
  // `void` makes the property return undefined, which fast-check counts as a pass, so only a throw
  // can fail it.
  fc.assert(fc.property(fc.uint8Array(), (bytes) => void receive(bytes, 'GameRoomDataNotifyResp')));
});

test('the text codec nests its payload as JSON text', () => {
  const codec = new NetProtocolJson();
  const request: NetRequest = { id: 0, cmd: 7, params: { a: 1 } };
  codec.encode(request);
  expect(request.buffer).toBe('{"id":1,"cmd":7,"data":"{\\"a\\":1}"}');
  expect(codec.decodeCommon(request.buffer)).toMatchObject({ id: 1, cmd: 7, data: { a: 1 } });
  expect(codec.decodeCommon('{')).toBeUndefined();
});
