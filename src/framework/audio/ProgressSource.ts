import { AudioSource } from '@/engine';

/** An audio source whose place in its clip is a share from 0 to 1. */
export class ProgressSource extends AudioSource {
  get progress(): number {
    return this.duration > 0 ? this.currentTime / this.duration : 0;
  }
  set progress(progress: number) {
    this.currentTime = progress * this.duration;
  }
}
