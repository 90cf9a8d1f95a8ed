import { clock, type TimerId } from '@/engine/clock';
import { transports } from '../transports';
import { bytesOf } from './HttpReturn';
import type { HttpCall } from './httpTransport';

interface Download extends Partial<Pick<HttpCall, 'headers' | 'onProgress'>> {
  /** The longest silence. A large file may take as long as it needs while bytes keep coming. */
  timeoutSeconds: number;
}

/** A GET for a file of any size. Rejects when no status came back. */
export async function downloadFile(url: string, { timeoutSeconds, headers = {}, onProgress }: Download) {
  const aborter = new AbortController();
  let timer: TimerId | undefined;
  const keepWaiting = () => {
    clock.clear(timer);
    timer = clock.setPatience(() => aborter.abort(new Error('The download timed out')), timeoutSeconds * 1000);
  };
  const onBytes = (received: number, expected: number) => {
    keepWaiting();
    onProgress?.(received, expected);
  };
  keepWaiting();
  try {
    const { status, body } = await transports.http({
      method: 'GET',
      url,
      headers,
      signal: aborter.signal,
      onProgress: onBytes,
    });
    return { status, bytes: bytesOf(body) };
  } finally {
    clock.clear(timer);
  }
}
