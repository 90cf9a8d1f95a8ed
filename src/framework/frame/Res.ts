/*
 * Loads an asset from a named bundle, awaiting the bundle first, so a failure of either step
 * rejects the same promise; without a bundle name it uses "resources".
 */
import { type Asset, type AssetClass, assets } from '@/engine';
import { Injectable, token } from './IOCContainer';

/** `Frame.res`: asset loads as promises that reject on failure. */
export class Res {
  loadResAsync<T extends Asset = Asset>(path: string, kind?: AssetClass<T>): Promise<T> {
    return this.loadBundleResAsync('resources', path, kind);
  }

  async loadBundleResAsync<T extends Asset = Asset>(bundle: string, path: string, kind?: AssetClass<T>): Promise<T> {
    return (await assets.loadBundle(bundle)).load(path, kind);
  }
}

export const IRes = token<Res>('IRes');
Injectable(IRes)(Res);
