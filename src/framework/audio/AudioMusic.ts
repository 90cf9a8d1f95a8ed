import { AudioClip, assets, director } from '@/engine';
import { veltro } from '../veltro';
import { ProgressSource } from './ProgressSource';

/** Plays one track at a time. Only the track asked for last ever starts. */
export class AudioMusic extends ProgressSource {
  /** Called at the natural end of a track that does not loop. */
  onComplete: (() => void) | null = null;

  private url = '';
  /** Counts requests and stops, so that a load can tell whether it is still wanted. */
  private request = 0;
  private paused = false;

  /** `callback` runs when the load has ended, whatever came of it. A track that the line has lost sounds once it has come. */
  load(path: string, callback?: () => void): void {
    const request = ++this.request;
    // A reply or a timer may ask for a track while the app is in the background; it then waits for the return.
    this.paused = director.paused;
    const end = () => {
      callback?.();
      callback = undefined;
    };
    void assets.obtain(path, AudioClip, end).then((clip) => {
      end();
      if (clip && request === this.request) this.begin(path, clip);
    });
  }

  /** Also holds back a track that is still loading. */
  override pause(): void {
    if (this.hasEnded) this.finish();
    this.paused = true;
    super.pause();
  }

  /** Goes on with what `pause` held. */
  resume(): void {
    if (this.paused && this.url) this.play();
    this.paused = false;
  }

  /** Also cancels a track that is still loading. */
  override stop(): void {
    this.request++;
    this.url = '';
    super.stop();
  }

  release(): void {
    if (!this.url) return;
    this.clip = null;
    veltro.res.release(this.url);
    this.url = '';
  }

  override update(): void {
    if (this.hasEnded) this.finish();
  }

  private get hasEnded(): boolean {
    return this.url !== '' && !this.paused && !this.playing && this.progress === 0;
  }

  private begin(path: string, clip: AudioClip): void {
    if (path !== this.url) this.release();
    super.stop();
    this.clip = clip;
    this.url = path;
    if (!this.paused) this.play();
  }

  private finish(): void {
    this.clip = null;
    this.url = '';
    this.onComplete?.();
  }
}
