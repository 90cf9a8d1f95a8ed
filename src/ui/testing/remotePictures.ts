import { onTestFinished, vi } from 'vitest';
import { assetFiles, Texture } from '@/engine';
import { transports } from '@/net/transports';

/** Serves a picture of 300 x 150 at every address but those that hold "dead". Those with "slow" wait for `release`. */
export function remotePictures() {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const probe = vi.spyOn(transports, 'http').mockImplementation(async ({ url }) => {
    if (url.includes('slow')) await released;
    return { status: url.includes('dead') ? 404 : 200, body: '' };
  });
  const local = assetFiles.texture.bind(assetFiles);
  const texture = vi.spyOn(assetFiles, 'texture').mockImplementation(async (url, size) => {
    if (url.includes('dead')) throw new Error('404');
    return url.startsWith('http') ? new Texture(300, 150) : local(url, size);
  });
  onTestFinished(() => {
    probe.mockRestore();
    texture.mockRestore();
  });
  return { probe, release };
}
