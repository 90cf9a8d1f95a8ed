import { Component } from '@/engine';
import { VM } from './VM';

/**
 * Base of the components that mirror view-model fields on their node. They listen from the moment that they have
 * `paths` until they are destroyed, also while hidden: that is how a red dot comes to show itself.
 */
export abstract class VMBinding extends Component {
  private watched: readonly string[] = [];
  private stops: (() => void)[] = [];

  /** Set this last: the node is brought up to date at once. */
  get paths(): readonly string[] {
    return this.watched;
  }
  set paths(paths: readonly string[]) {
    this.unbind();
    this.watched = paths;
    this.stops = paths.map((path) => VM.bindPath(path, () => this.refresh()));
    this.refresh();
  }

  override onEnable(): void {
    this.refresh();
  }

  override detach(): void {
    super.detach();
    this.unbind();
  }

  protected abstract show(values: unknown[]): void;

  private refresh(): void {
    if (this.enabled && this.isValid && this.watched.length > 0) this.show(this.watched.map(VM.getValue));
  }

  private unbind(): void {
    for (const stop of this.stops.splice(0)) stop();
  }
}
