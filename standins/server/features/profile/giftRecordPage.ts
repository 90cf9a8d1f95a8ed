import channel from '@assets/config/config.json';
import { EncryptUtil } from '@/framework/storage/EncryptUtil';
import type { HttpRequest } from '../../core/Router';
import { webPage } from '../../core/webPage';

export const GIFT_RECORD_PAGE = '/gift/record';

const { giftRecordKey } = channel.config;

export const giftRecordUrl = ({ host = '127.0.0.1' }: HttpRequest['headers']) => `http://${host}${GIFT_RECORD_PAGE}`;

/** Nothing for a link that the client did not make. */
export const receiverIdIn = (query: URLSearchParams) =>
  EncryptUtil.aesDecrypt(query.get('receiverId') ?? '', giftRecordKey, giftRecordKey) ?? undefined;

/** A host's gifts. It shows the catalogue's names and the counts only, never anything from a request. */
export function giftRecordPage(tally?: readonly { giftName: string; totalCount: number }[]): string {
  const lines = tally?.map(({ giftName, totalCount }) => `<p>${giftName} × ${totalCount}</p>`).join('');
  return webPage('Gift record', lines ? `<h1>Gifts received</h1>${lines}` : '<h1>No such host</h1>');
}
