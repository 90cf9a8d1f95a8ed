import { Component } from '@/engine';
import { veltro } from '../veltro';
import { AudioEffect, type Sound } from './AudioEffect';
import { AudioMusic } from './AudioMusic';

const STORAGE_KEY = 'game_audio';

const DEFAULT_SETTINGS = { volume_music: 1, volume_effect: 1, switch_music: true, switch_effect: true };

/** `veltro.audio`: one music track and any number of effects, each kind with its switch and its volume. */
export class AudioManager extends Component {
  private musicAllowed = true;
  private effectsAllowed = true;

  get music(): AudioMusic {
    return this.node.getOrAddComponent(AudioMusic);
  }

  get effect(): AudioEffect {
    return this.node.getOrAddComponent(AudioEffect);
  }

  get progressMusic(): number {
    return this.music.progress;
  }
  set progressMusic(progress: number) {
    this.music.progress = progress;
  }

  get volumeMusic(): number {
    return this.music.volume;
  }
  set volumeMusic(volume: number) {
    this.music.volume = volume;
  }

  get volumeEffect(): number {
    return this.effect.volume;
  }
  set volumeEffect(volume: number) {
    this.effect.volume = volume;
  }

  /** Off stops the music at once; on starts nothing. */
  get switchMusic(): boolean {
    return this.musicAllowed;
  }
  set switchMusic(on: boolean) {
    this.musicAllowed = on;
    if (!on) this.music.stop();
  }

  get switchEffect(): boolean {
    return this.effectsAllowed;
  }
  set switchEffect(on: boolean) {
    this.effectsAllowed = on;
    if (!on) this.effect.stop();
  }

  /** Restores the stored switches and volumes. */
  load(): void {
    const settings = { ...DEFAULT_SETTINGS, ...veltro.storage.getJson(STORAGE_KEY, DEFAULT_SETTINGS) };
    this.volumeMusic = settings.volume_music;
    this.volumeEffect = settings.volume_effect;
    this.switchMusic = settings.switch_music;
    this.switchEffect = settings.switch_effect;
  }

  save(): void {
    veltro.storage.set(STORAGE_KEY, {
      volume_music: this.volumeMusic,
      volume_effect: this.volumeEffect,
      switch_music: this.switchMusic,
      switch_effect: this.switchEffect,
    } satisfies typeof DEFAULT_SETTINGS);
  }

  /** Does nothing while a track sounds: stop that first. */
  playMusic(path: string, callback?: () => void): void {
    this.startMusic(path, false, callback);
  }

  /** Does nothing while a track sounds: stop that first. */
  playMusicLoop(path: string): void {
    this.startMusic(path, true);
  }

  stopMusic(): void {
    this.music.stop();
  }

  setMusicComplete(callback?: (() => void) | null): void {
    this.music.onComplete = callback ?? null;
  }

  playEffect(sound: Sound): void {
    if (this.effectsAllowed) this.effect.load(sound);
  }

  /** Whatever the switch says: for sounds that the player asked to hear. */
  playEffectAlways(sound: Sound): void {
    this.effect.load(sound);
  }

  releaseEffect(sound: Sound): void {
    this.effect.release(sound);
  }

  /** Effects are one-shots, which play to their end. */
  pauseAll(): void {
    this.music.pause();
  }

  resumeAll(): void {
    this.music.resume();
  }

  stopAll(): void {
    this.music.stop();
    this.effect.stop();
  }

  private startMusic(path: string, loop: boolean, callback?: () => void): void {
    if (!this.musicAllowed || this.music.playing) return;
    this.music.loop = loop;
    this.music.load(path, callback);
  }
}
