/*
 * Plays a skeleton's animations one at a time and shows the name and duration of each. The names
 * are read once on opening, and the buttons move an index through them.
 */
import { input, type KeyPress, Skeleton, Toggle } from '@/engine';
import { RelatedPreviewAni } from './previews.layout';

/** For development: steps through the animations of the skeleton on `ani`. */
export class PreviewAni extends RelatedPreviewAni {
  private names: string[] = [];
  private index = 0;

  get skeleton(): Skeleton {
    return this.ani.getOrAddComponent(Skeleton);
  }

  override initUI(): void {
    this.names = this.skeleton.animationNames;
    this.play();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { previousBtn: () => this.step(-1), nextBtn: () => this.step(1), playBtn: this.replay });
    // Replays at once, because the loop setting is read only when an animation starts.
    this.wire(on, this.loopToggle, 'toggle', this.replay);
    this.wire(on, input, 'key-down', this.onKeyDown);
  }

  private replay(): void {
    this.play('Animation not found');
  }

  private step(by: 1 | -1): void {
    const { length } = this.names;
    // Adding the length keeps the index from going negative: with 3 names, one step back from 0
    // gives (0 - 1 + 3) % 3 = 2.
    if (length > 0) this.index = (this.index + by + length) % length;
    this.play();
  }

  /** `missing` stands for the duration of an animation that the skeleton lacks. */
  private play(missing = '0'): void {
    const name = this.names[this.index] ?? '';
    const found = this.skeleton.animationNames.includes(name);
    this.nameTxt.string = name;
    this.durationTxt.string = found ? String(this.skeleton.durationOf(name)) : missing;
    if (found) void this.skeleton.play(name, this.loopToggle.getOrAddComponent(Toggle).isChecked);
  }

  private async onKeyDown({ key }: KeyPress): Promise<void> {
    const { skeleton } = this;
    const letter = key.toUpperCase();
    if (letter === 'I') await skeleton.play('rise');
    // The loop starts only after `decline` has been played with success.
    if (letter === 'U' && (await skeleton.play('decline'))) await skeleton.play('loop', true);
  }
}
