import { Component, type NamesOf, Prefab, use } from '@/engine';
import { veltro } from '@/framework/veltro';
import { DelegateComponent } from '../layers/DelegateComponent';
import { type Children, FULL_SCREEN } from './placement';
import { dimmer } from './surfaces';

/** Lighter than the layer's veil, to which it adds. */
const SHADE = 0.5;

const OWN_VEIL = 'outside';

/** Does for one screen what `vacancy` does for a whole layer. */
class CloseOnTap extends Component {
  override onLoad(): void {
    this.node.on('touch-end', this.close, this);
  }

  private close(): void {
    const screen = this.node.getComponentInParents(DelegateComponent);
    if (screen?.vp?.config.vacancy) veltro.gui.removeByNode(screen.node, true);
  }
}

/**
 * The prefab of a pop-up that may open over another. The layer's one veil lies beneath both, so this brings its own,
 * `outside`. A tap on it reaches nothing beneath, and closes this screen alone if its registry entry has `vacancy`.
 */
export function stackedPopUp<Inner extends Children>(
  name: string,
  ...children: Inner
): Prefab<typeof OWN_VEIL | NamesOf<Inner>> {
  const veil = dimmer(OWN_VEIL, SHADE);
  const outside = { ...veil, props: { ...veil.props, with: [...(veil.props.with ?? []), use(CloseOnTap)] } };
  return new Prefab({ name, props: FULL_SCREEN, children: [outside, ...children] });
}
