/*
 * Offers the manifest update to other code through a container token. Phases from the base class
 * become a public state, and the caller follows the rest through its options; it has to call
 * `hotUpdate` itself when told that an update is needed.
 */
import { Injectable, token } from '@/framework/frame/IOCContainer';
import { type ManifestOptions, ManifestUpdater, type Phase } from './ManifestUpdater';

export interface MD5HotUpdateOptions extends ManifestOptions {
  customUpdateUrl?: string;
  onVersionInfo?(local: string, server: string): void;
}

export enum HotUpdateState {
  None = 0,
  Check = 1,
  Updating = 2,
  Finish = 3,
  Failed = 4,
}

const STATES: Partial<Record<Phase, HotUpdateState>> = {
  checking: HotUpdateState.Check,
  updating: HotUpdateState.Updating,
  finished: HotUpdateState.Finish,
  failed: HotUpdateState.Failed,
};

/** The file-by-file updater as a service of the container, with no screen and no analytics. */
export class MD5HotUpdate extends ManifestUpdater<MD5HotUpdateOptions> {
  state = HotUpdateState.None;

  constructor() {
    super('hotupdate');
  }

  protected customUrlOf({ customUpdateUrl }: MD5HotUpdateOptions): string | undefined {
    return customUpdateUrl;
  }

  protected tellVersions(local: string, server: string): void {
    this.options?.onVersionInfo?.(local, server);
  }

  protected enter(phase: Phase): void {
    // `current` and `outdated` have no entry, so the state stays at Check after a check that found
    // its answer.
    this.state = STATES[phase] ?? this.state;
  }
}

export const IMD5HotUpdate = token<MD5HotUpdate>('IMD5HotUpdate');
Injectable(IMD5HotUpdate)(MD5HotUpdate);
