export const NetErrorCode = { Success: 0 } as const;

/** What a sender hands to the connection. The codec fills `id` and `buffer`. */
export interface NetRequest {
  /** Non-zero when a reply is awaited; after encoding, the request id. */
  id: number;
  cmd: number;
  params?: object;
  reqName?: string;
  respName?: string;
  buffer?: Uint8Array<ArrayBuffer> | string;
}

/** What the codec makes of a received frame. */
export interface NetMessage {
  /** Negative on a reply, 0 on a push. */
  id: number;
  cmd: number;
  code: number;
  data: unknown;
  /** The body as the receiver's record; absent when it does not decode. */
  resp?: object;
}

const LAST_REQUEST_ID = 30_000;

/** The base of every codec. Each connection has its own, since it numbers the requests. */
export class IProtocolHelper {
  private requestId = 0;

  getRequestId(): number {
    if (this.requestId === LAST_REQUEST_ID) this.requestId = 1;
    return ++this.requestId;
  }

  encode(_request: NetRequest): void {}

  /** Reads the envelope of a received message; nothing when it is malformed. */
  decodeCommon(_received: unknown): NetMessage | undefined {
    return undefined;
  }

  /** Decodes the body, as the record that this receiver expects, into `resp`. */
  decodeCustom(_receiver: Pick<NetRequest, 'respName'>, _message: NetMessage): void {}

  onHeartbeat(): void {}
}
