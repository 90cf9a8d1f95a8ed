import { Component } from '@/engine';
import { LanguageData } from './LanguageData';

/** Base of the components that go by the language: each change of it reaches all that are in the scene. */
export abstract class Multilingual extends Component {
  abstract language(): void;
}

/** Base of the components that show something by key, in the language in force. Disabled, they show nothing new. */
export abstract class Localized extends Multilingual {
  static override readonly cloned: readonly string[] = ['dataID'];

  private key = '';
  /** The language of what is shown; null while the key has not been shown at all. */
  private shownIn: string | null = null;

  get dataID(): string {
    return this.key;
  }
  set dataID(key: string) {
    this.key = key;
    this.shownIn = null;
    this.language();
  }

  /** Shows the key again, in the language in force. */
  language(): void {
    if (this.enabled && this.key && this.show(this.key)) this.shownIn = LanguageData.current;
  }

  /** A switch reaches only the scene, so a node that sat in a pool meanwhile catches up here. */
  override onEnable(): void {
    if (this.shownIn !== LanguageData.current) this.language();
  }

  /** False when the node has nothing to show it on yet. */
  protected abstract show(key: string): boolean;
}
