/*
 * Adds milestones to the shared manifest update. As the base class moves from phase to phase, it
 * calls in here, and a table gives the milestone to report and the state to hold. The options
 * supply the custom manifest address and receive both versions, and clearing the storage takes the
 * half-finished downloads too.
 */
import { deviceFiles } from '@/platform/deviceFiles';
import { type Milestone, milestone } from '../../milestone';
import { type ManifestOptions, ManifestUpdater, type Phase } from './ManifestUpdater';
import { PROJECT_MANIFEST } from './manifest';

export interface HotOptions extends ManifestOptions {
  customManifestUrl?: string;
  onVersionInfo?(versions: { local: string; server: string }): void;
}

export enum HotState {
  None = 0,
  Check = 1,
  Update = 2,
}

const PHASES: Partial<Record<Phase, [Milestone, HotState]>> = {
  checking: ['HOT_UPDATE_CHECK', HotState.Check],
  current: ['HOT_UPDATE_CHECK_NO_NEED', HotState.Check],
  outdated: ['HOT_UPDATE_CHECK_NEED', HotState.Check],
  updating: ['HOT_UPDATE_START', HotState.Update],
};

/** The file-by-file updater of `HotUpdate`. It reports its milestones, and keeps a manifest for each bundle. */
export class Hot extends ManifestUpdater<HotOptions> {
  state = HotState.None;
  /**
   * Moved in this order once the update's files are in place. One that is not in the temporary
   * directory is logged and skipped, so a build without the second still finishes.
   */
  protected override readonly manifests = [PROJECT_MANIFEST, `res/${PROJECT_MANIFEST}`];

  constructor() {
    super('veltro_framework_remote');
  }

  override clearHotUpdateStorage(): void {
    super.clearHotUpdateStorage();
    deviceFiles()?.remove(`${this.storagePath}_temp`);
  }

  protected customUrlOf({ customManifestUrl }: HotOptions): string | undefined {
    return customManifestUrl;
  }

  protected tellVersions(local: string, server: string): void {
    this.options?.onVersionInfo?.({ local, server });
  }

  protected enter(phase: Phase): void {
    // `finished` and `failed` have no row, so the empty array keeps the old state and reports
    // nothing: after a failed download the state still reads Update.
    const [step, state = this.state] = PHASES[phase] ?? [];
    this.state = state;
    if (step) milestone(step);
  }
}
