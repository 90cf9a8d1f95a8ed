/** A socket message: three little-endian 16-bit numbers (message id, request id, body length), then the body. */
export interface Frame {
  cmd: number;
  /** 0 when no reply is awaited. A reply carries its request's id negated. */
  id: number;
  data: Uint8Array;
}

export const HEAD_LENGTH = 6;

export function writeFrame({ cmd, id, data }: Frame): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(HEAD_LENGTH + data.length);
  const head = new DataView(bytes.buffer);
  head.setInt16(0, cmd, true);
  head.setInt16(2, id, true);
  head.setInt16(4, data.length, true);
  bytes.set(data, HEAD_LENGTH);
  return bytes;
}

/** Nothing for text or a short message. The length field is not read: it overflows on a large body. */
export function readFrame(message: unknown): Frame | undefined {
  const bytes = message instanceof ArrayBuffer ? new Uint8Array(message) : message;
  if (!(bytes instanceof Uint8Array) || bytes.length < HEAD_LENGTH) return undefined;
  const head = new DataView(bytes.buffer, bytes.byteOffset);
  const data = new Uint8Array(bytes.buffer, bytes.byteOffset + HEAD_LENGTH, bytes.length - HEAD_LENGTH);
  return { cmd: head.getInt16(0, true), id: head.getInt16(2, true), data };
}
