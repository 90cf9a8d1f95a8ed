import { BlockInput, type Component, instantiate, type Node, use } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { group } from '../kit/placement';

const SECONDS = 0.2;
const SHIELD = 'ClosingShield';

type Springing = Component & { readonly panel: Node };

/** The way that pop-ups arrive. */
export function popIn({ panel }: Pick<Springing, 'panel'>): void {
  Utils.Nodes.uiAniOpen(panel, SECONDS);
}

/** The way that they leave: the panel shrinks, the whole fades and takes no more taps, then the screen is removed. */
export function popOut(view: Springing, afterwards?: () => void): void {
  const { node, panel } = view;
  if (node.child(SHIELD)) return;
  node.addChild(instantiate(group(SHIELD, { pin: 'fill', with: [use(BlockInput)] })));
  Utils.Nodes.uiAniClose(panel, SECONDS);
  Utils.Nodes.uiAniCloseAlpha(node, SECONDS);
  view.scheduleOnce(() => {
    veltro.gui.removeByNode(node);
    afterwards?.();
  }, SECONDS);
}
