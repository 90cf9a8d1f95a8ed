import { type Node, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { ScreenCallbacks } from '../layers/types';
import type { PromptConfig } from './PromptConfig';

const POP_SECONDS = 0.2;
const POPPED_OUT = 0.1;

const TITLE = 'common_prompt_title_sys';
const OK = 'common_prompt_ok';
const CANCEL = 'common_prompt_cancal';

function grow(node: Node): void {
  node.scale = POPPED_OUT;
  tween(node).to(POP_SECONDS, { scale: 1 }).start();
}

function shrink(node: Node, next: () => void): void {
  tween(node).to(POP_SECONDS, { scale: POPPED_OUT }).call(next).start();
}

/** Prompts by language key, and the animation that pops a screen in and out. */
class Tips {
  alert(content: string, okFunc?: () => void, title?: string, okWord?: string): void {
    this.prompt({ title: title || TITLE, content, okWord: okWord || OK, okFunc, needCancel: false });
  }

  confirm(content: string, okFunc?: () => void, okWord = OK): void {
    this.prompt({ title: TITLE, content, okWord, cancelWord: CANCEL, okFunc, needCancel: true });
  }

  /** A sample prompt, for the developer's console. */
  test(): void {
    this.prompt({
      title: TITLE,
      content: 'common_prompt_content',
      okWord: OK,
      cancelWord: CANCEL,
      okFunc: () => console.log('okFunc'),
      cancelFunc: () => console.log('cancelFunc'),
      needCancel: true,
    });
  }

  /** Given callbacks, it adds the animation to those hooks that they have; their own `onBeforeRemove` leaves `next` alone. */
  getPopCommonEffect<Params>(callbacks?: ScreenCallbacks<Params>): ScreenCallbacks<Params> {
    if (!callbacks) return { onAdded: grow, onBeforeRemove: shrink };
    const { onAdded, onBeforeRemove } = callbacks;
    if (onAdded) {
      callbacks.onAdded = (node, params) => {
        onAdded(node, params);
        grow(node);
      };
    }
    if (onBeforeRemove) {
      callbacks.onBeforeRemove = (node, next) => {
        onBeforeRemove(node, next);
        shrink(node, next);
      };
    }
    return callbacks;
  }

  /** Keeps the screen out of sight behind the wait indicator. */
  getPopDepartureEffect(): ScreenCallbacks {
    return {
      onAdded(node) {
        veltro.gui.waitOpen();
        node.scale = 0;
      },
      onBeforeRemove: shrink,
    };
  }

  private prompt(config: PromptConfig): void {
    veltro.gui.open(UIID.Window, config, this.getPopCommonEffect());
  }
}

export const tips = new Tips();
