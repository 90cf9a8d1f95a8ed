import { Component, type NamesOf, type Prefab, prefab, use } from '@/engine';
import { DelegateComponent } from '../layers/DelegateComponent';
import { dialogPanel, type PanelOptions } from './containers';
import { type Children, FULL_SCREEN } from './placement';
import { dimmer } from './surfaces';

/** The prefab of a view that covers the whole screen. */
export const fullScreen = <Inner extends Children>(name: string, ...children: Inner): Prefab<NamesOf<Inner>> =>
  prefab(name, FULL_SCREEN, ...children);

/** Lighter than the layer's veil, to which it adds. */
const SHADE = 0.5;

const OWN_VEIL = 'outside';

/** Does for one screen what `vacancy` does for a whole layer. */
class CloseOnTap extends Component {
  override onLoad(): void {
    this.node.on('touch-end', this.close, this);
  }

  private close(): void {
    this.node.getComponentInParents(DelegateComponent)?.onTapOutside();
  }
}

/**
 * The prefab of a pop-up that may open over another. The layer's one veil lies beneath both, so this brings its own,
 * `outside`. A tap on it reaches nothing beneath, and closes this screen alone if its registry entry has `vacancy`.
 */
export function stackedPopUp<Inner extends Children>(name: string, ...children: Inner): Prefab<NamesOf<Inner>> {
  const veil = dimmer<string>(OWN_VEIL, SHADE);
  const outside = { ...veil, props: { ...veil.props, with: [...(veil.props.with ?? []), use(CloseOnTap)] } };
  return fullScreen(name, outside, ...children);
}

export interface DialogOptions<Title extends string, Close extends string> extends PanelOptions<Title, Close> {
  /** What darkens the screen beneath: a veil of its own, by default, the layer's, or that of a `stackedPopUp`. */
  veil?: number | 'layer' | 'stacked';
}

/** The prefab of a screen that is one `dialogPanel`, named `panel`. */
export function dialog<Inner extends Children, Title extends string = never, Close extends string = never>(
  name: string,
  { veil, ...options }: DialogOptions<Title, Close>,
  ...children: Inner
): Prefab<'panel' | Title | Close | NamesOf<Inner>> {
  const panel = dialogPanel('panel', options, ...children);
  if (veil === 'stacked') return stackedPopUp(name, panel);
  return veil === 'layer' ? fullScreen(name, panel) : fullScreen(name, dimmer<string>('Dimmer', veil), panel);
}
