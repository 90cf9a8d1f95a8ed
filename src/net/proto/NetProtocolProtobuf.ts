/*
 * Turns requests into binary frames and frames into messages. Receiving takes two steps, since the
 * header does not name the body's record: `decodeCommon` splits the frame, then `decodeCustom`
 * needs the receiver's `respName`.
 */
import { HEAD_LENGTH, readFrame, writeFrame } from './frame';
import { IProtocolHelper, NetErrorCode, type NetMessage, type NetRequest } from './IProtocolHelper';
import { decodeRecord, encodeRecord } from './records';

/** The game channel's codec: a short header and a Protocol Buffers body. */
export class NetProtocolProtobuf extends IProtocolHelper {
  readonly Head_Length = HEAD_LENGTH;

  override encode(request: NetRequest): void {
    const { cmd, reqName, params } = request;
    // The given id is only a flag: a non-zero one is replaced by the next number, while 0 stays
    // and uses none up.
    request.id = request.id ? this.getRequestId() : 0;
    const data = reqName && params ? encodeRecord(reqName, params) : new Uint8Array();
    request.buffer = writeFrame({ cmd, id: request.id, data });
  }

  override decodeCommon(received: unknown): NetMessage | undefined {
    const frame = readFrame(received);
    return frame && { ...frame, code: NetErrorCode.Success };
  }

  override decodeCustom({ respName }: Pick<NetRequest, 'respName'>, message: NetMessage): void {
    if (respName && message.data instanceof Uint8Array) message.resp = decodeRecord(respName, message.data);
  }
}
