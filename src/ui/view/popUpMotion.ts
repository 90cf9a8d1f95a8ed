import { BlockInput, type Component, instantiate, type Node, use } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import type { UIID } from '@/model/UIID';
import { group } from '../kit/placement';

const SECONDS = 0.2;
const SHIELD = 'ClosingShield';

type PopUp = Component & { readonly panel: Node };

/** The way that pop-ups arrive. */
export function popIn({ panel }: Pick<PopUp, 'panel'>): void {
  Utils.Nodes.uiAniOpen(panel, SECONDS);
}

/** The way that they leave: the panel shrinks, the whole fades and takes no more taps, then the screen is removed. */
export function popOut(view: PopUp, id: UIID, afterwards?: () => void): void {
  if (view.node.child(SHIELD)) return;
  view.node.addChild(instantiate(group(SHIELD, { pin: 'fill', with: [use(BlockInput)] })));
  Utils.Nodes.uiAniClose(view.panel, SECONDS);
  Utils.Nodes.uiAniCloseAlpha(view.node, SECONDS);
  view.scheduleOnce(() => {
    veltro.gui.remove(id);
    afterwards?.();
  }, SECONDS);
}
