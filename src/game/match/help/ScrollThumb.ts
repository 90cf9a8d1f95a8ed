import { Component, clamp, OPAQUE, type ScrollView } from '@/engine';

/** On the thumb of an upright scroll bar: sizes and places it within its parent, the track. */
export class ScrollThumb extends Component {
  scrollView: ScrollView | null = null;

  override lateUpdate(): void {
    const { node, scrollView } = this;
    if (!scrollView || !node.parent) return;
    const { offset, maxOffset, node: window } = scrollView;
    const track = node.parent.h;
    const progress = maxOffset.y > 0 ? clamp(offset.y / maxOffset.y, 0, 1) : 0;
    node.opacity = maxOffset.y > 0 ? OPAQUE : 0;
    node.h = (track * window.h) / (window.h + maxOffset.y);
    node.y = (track - node.h) * (0.5 - progress);
  }
}
