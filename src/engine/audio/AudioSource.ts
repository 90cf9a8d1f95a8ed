import { Component } from '../Component';
import { clock } from '../clock';
import { clamp } from '../math';
import type { AudioClip } from './AudioClip';
import { speaker, type Voice } from './speaker';

/** Two of one sound this close together are not heard as two, only as one that is twice as loud. */
const ONE_MOMENT_MS = 12;

/**
 * Plays one clip as a track, and any number as one-shots over it. It keeps time by the clock, so a track plays, ends
 * and loops alike whether or not it can be heard; one begun before the first tap is heard from that tap on.
 */
export class AudioSource extends Component {
  private ownClip: AudioClip | null = null;
  private ownLoop = false;
  private ownVolume = 1;
  /** Seconds into the clip at `since`. */
  private offset = 0;
  /** The uptime at which the track was set going; null while it is paused or stopped. */
  private since: number | null = null;
  private voice: Voice | null = null;
  private oneShots: { clip: AudioClip; voice: Voice; since: number }[] = [];

  /** Another clip stops the track. */
  get clip(): AudioClip | null {
    return this.ownClip;
  }
  set clip(clip: AudioClip | null) {
    if (clip === this.ownClip) return;
    this.halt(0);
    this.ownClip = clip;
  }

  get loop(): boolean {
    return this.ownLoop;
  }
  set loop(loop: boolean) {
    if (loop === this.ownLoop) return;
    const { playing, currentTime } = this;
    this.ownLoop = loop;
    if (playing) this.run(currentTime);
    else this.halt(currentTime);
  }

  /** 0 to 1. */
  get volume(): number {
    return this.ownVolume;
  }
  set volume(volume: number) {
    this.ownVolume = clamp(volume, 0, 1);
    this.voice?.setVolume(this.ownVolume);
  }

  /** The track as it sounds; null while it does not. */
  get heardVoice(): Voice | null {
    return this.playing ? this.voice : null;
  }

  get duration(): number {
    return this.ownClip?.duration ?? 0;
  }

  get playing(): boolean {
    return this.since !== null && (this.ownLoop || this.elapsed < this.duration);
  }

  /** Seconds into the clip; 0 once it has ended or been stopped. */
  get currentTime(): number {
    if (this.since === null) return this.offset;
    return this.playing && this.duration > 0 ? this.elapsed % this.duration : 0;
  }
  set currentTime(seconds: number) {
    const offset = clamp(seconds, 0, this.duration);
    if (this.playing) this.run(offset);
    else this.halt(offset);
  }

  /** Goes on from a pause; otherwise starts from the beginning. */
  play(): void {
    if (this.ownClip) this.run(this.since === null ? this.offset : 0);
  }

  pause(): void {
    this.halt(this.currentTime);
  }

  /** Silences the one-shots too. */
  stop(): void {
    this.halt(0);
    for (const { voice } of this.oneShots.splice(0)) voice.stop();
  }

  playOneShot(clip: AudioClip, volumeScale = 1): void {
    const now = clock.uptime();
    this.oneShots = this.oneShots.filter(({ clip: { duration }, since }) => now < since + duration * 1000);
    if (this.oneShots.some((other) => other.clip === clip && now < other.since + ONE_MOMENT_MS)) return;
    const voice = speaker.device.play(clip.sound, { offset: 0, loop: false, volume: this.ownVolume * volumeScale });
    if (voice) this.oneShots.push({ clip, voice, since: now });
  }

  override detach(): void {
    super.detach();
    this.stop();
  }

  private get elapsed(): number {
    return this.offset + (clock.uptime() - (this.since ?? clock.uptime())) / 1000;
  }

  private run(offset: number): void {
    this.halt(offset);
    this.since = clock.uptime();
    const options = { offset, loop: this.ownLoop, volume: this.ownVolume };
    this.voice = this.ownClip && speaker.device.play(this.ownClip.sound, options);
    if (!this.voice) speaker.on('unlocked', this.becomeHeard, this);
  }

  private halt(offset: number): void {
    speaker.offOwner(this);
    this.voice?.stop();
    this.voice = null;
    this.since = null;
    this.offset = offset;
  }

  private becomeHeard(): void {
    if (this.playing) this.run(this.currentTime);
  }
}
