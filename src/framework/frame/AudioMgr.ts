/*
 * Plays sound through `Channel` components under one root node: one for music and a pool for
 * effects. `playEffect` takes a channel from the pool and files it under a new id; `stopEffect`
 * puts it back, whether a caller asks for it or the clip has ended. The director's `hide` event
 * pauses what is playing, and `show` resumes that same set. Clips must come in through
 * `initConfig` first, since a name without a clip is only logged.
 */
import { type AudioClip, AudioSource, director, Node } from '@/engine';
import { LevelLogger } from '../log/LevelLogger';
import { LocalStorageTools } from '../storage/LocalStorageTools';
import { Injectable, token } from './IOCContainer';

export interface AudioConfig {
  music: ReadonlyMap<string, AudioClip>;
  effect: ReadonlyMap<string, AudioClip>;
}

const MUSIC_VOLUME_KEY = 'musicVolume';
const EFFECT_VOLUME_KEY = 'effectVolume';
const DEFAULT_VOLUME = 0.5;
const POOL_SIZE = 10;

function storedVolume(key: string): number {
  // Text that does not begin with a number gives the default of 0.5. A stored 0 is kept, so a
  // muted player stays muted, which a `||` fallback would undo.
  const volume = Number.parseFloat(String(LocalStorageTools.get(key)));
  return Number.isNaN(volume) ? DEFAULT_VOLUME : volume;
}

/** A source that tells when its clip has played to the end. */
class Channel extends AudioSource {
  private onEnded: (() => void) | undefined;

  begin(clip: AudioClip, loop: boolean, volume: number, onEnded?: () => void): void {
    // Must come before the assignment: `stop` clears `onEnded`, so the other way round the new
    // callback would be lost.
    this.stop();
    Object.assign(this, { clip, loop, volume, onEnded });
    this.play();
  }

  override stop(): void {
    this.onEnded = undefined;
    super.stop();
  }

  override update(): void {
    const { onEnded } = this;
    // A source that is not playing but stands past 0 counts as paused, so its callback keeps
    // waiting.
    if (!onEnded || this.playing || this.currentTime > 0) return;
    // Cleared before the call, so the callback runs once, and one that begins a new clip on this
    // channel keeps the callback it has just set.
    this.onEnded = undefined;
    onEnded();
  }
}

/** The Frame layer's audio: clips by name, effects that can be stopped one by one, and volumes that are remembered. */
export class AudioMgr {
  private readonly root = new Node('AudioRoot');
  /**
   * Initialized after `root`, because `addChannel` attaches the new node to it; `idle` depends on
   * the same order.
   */
  private readonly music = this.addChannel('MusicNode');
  private readonly idle = Array.from({ length: POOL_SIZE }, (_, index) => this.addChannel(`EffectNode_${index}`));
  private readonly effects = new Map<number, Channel>();
  private readonly pausedByAll = new Set<Channel>();
  private lastEffectId = 0;
  private clips: AudioConfig = { music: new Map(), effect: new Map() };
  private musicVolume = storedVolume(MUSIC_VOLUME_KEY);
  private effectVolume = storedVolume(EFFECT_VOLUME_KEY);

  constructor() {
    director.scene.addChild(this.root);
    director.on('hide', this.pauseAll, this);
    director.on('show', this.resumeAll, this);
  }

  initConfig(config: AudioConfig): void {
    this.clips = config;
  }

  playMusic(name: string, loop = false, onEnded?: () => void): void {
    const clip = this.clips.music.get(name);
    if (!clip) {
      LevelLogger.error(`AudioMgr.playMusic: 背景音乐${name}不存在`);
      return;
    }
    this.stopMusic();
    this.music.begin(clip, loop, this.musicVolume, onEnded);
  }

  stopMusic(): void {
    // Forgets an earlier `pauseAll`, or the next `resumeAll` would start music that was stopped on
    // purpose.
    this.pausedByAll.delete(this.music);
    this.music.stop();
  }

  pauseMusic(): void {
    this.pausedByAll.delete(this.music);
    this.music.pause();
  }

  resumeMusic(): void {
    if (!this.music.playing) this.music.play();
  }

  /** Answers with the id for `stopEffect`, or -1. Without `onEnded`, the effect keeps its node until it is stopped. */
  playEffect(name: string, loop = false, onEnded?: () => void): number {
    const clip = this.clips.effect.get(name);
    if (!clip) {
      LevelLogger.error(`AudioMgr.playEffect: 音效${name}不存在`);
      return -1;
    }
    // With all ten channels busy an eleventh is made. It joins the pool when it is stopped, so the
    // pool grows to the highest number of effects that were held at once.
    const channel = this.idle.pop() ?? this.addChannel(`EffectNode_${this.lastEffectId}`);
    const id = ++this.lastEffectId;
    const finish = () => {
      // The id is still valid while the callback runs. If the callback stops the effect itself,
      // the call below finds no entry and returns.
      onEnded?.();
      this.stopEffect(id);
    };
    this.effects.set(id, channel);
    channel.begin(clip, loop, this.effectVolume, onEnded && finish);
    return id;
  }

  stopEffect(id: number): void {
    const channel = this.effects.get(id);
    // Ids only count up, so a stale one cannot stop a later effect that reuses the same channel.
    if (!channel) return;
    channel.stop();
    channel.clip = null;
    this.effects.delete(id);
    this.pausedByAll.delete(channel);
    this.idle.push(channel);
  }

  getMusicVolume(): number {
    return this.musicVolume;
  }

  setMusicVolume(volume: number): void {
    this.musicVolume = volume;
    this.music.volume = volume;
    LocalStorageTools.set(MUSIC_VOLUME_KEY, volume);
  }

  getEffectVolume(): number {
    return this.effectVolume;
  }

  setEffectVolume(volume: number): void {
    this.effectVolume = volume;
    for (const channel of this.effects.values()) channel.volume = volume;
    LocalStorageTools.set(EFFECT_VOLUME_KEY, volume);
  }

  stopAll(): void {
    this.stopMusic();
    for (const id of this.effects.keys()) this.stopEffect(id);
  }

  pauseAll(): void {
    // Music that was already paused by hand is not recorded here and so stays paused. A second
    // call keeps what the first one recorded.
    for (const channel of [this.music, ...this.effects.values()].filter(({ playing }) => playing)) {
      channel.pause();
      this.pausedByAll.add(channel);
    }
  }

  /** Only what `pauseAll` paused. */
  resumeAll(): void {
    // `resumeMusic` leaves the music in the set, so it may be playing again by now.
    for (const channel of this.pausedByAll) if (!channel.playing) channel.play();
    this.pausedByAll.clear();
  }

  private addChannel(name: string): Channel {
    const node = new Node(name);
    this.root.addChild(node);
    return node.addComponent(Channel);
  }
}

export const IAudioMgr = token<AudioMgr>('IAudioMgr');
Injectable(IAudioMgr)(AudioMgr);
