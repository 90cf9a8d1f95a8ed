/** Importing this module lets the game load the built assets from the disk. `stage` does so. */
import { readFile } from 'node:fs/promises';
import { assetFiles, type FilePort, isAbsoluteUrl, webFiles } from '../assets/files';
import { Texture } from '../assets/kinds';

const SITE = `${import.meta.dirname}/../../../build/assets`;

async function sizeOf(image: Uint8Array): Promise<[number, number]> {
  const { default: sharp } = await import('sharp');
  const { width, height } = await sharp(image).metadata();
  return [width, height];
}

export const diskFiles: FilePort = {
  read: (url) => (isAbsoluteUrl(url) ? webFiles.read(url) : readFile(`${SITE}/${url}`)),
  decodeImage: async (bytes, size) => new Texture(...(size ?? (await sizeOf(bytes)))),
};

assetFiles.port = diskFiles;
