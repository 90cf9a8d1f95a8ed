import { Component, type ScrollView } from '@/engine';
import {
  HorizontalRenderDirection,
  ScrollDirection,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';

/** What a layout may set on a `VirtualViewList`. */
export abstract class ViewListSettings extends Component {
  scrollView: ScrollView | null = null;
  layoutType = ViewLayoutType.VERTICAL;
  scrollDirection = ScrollDirection.VERTICAL;
  verticalRenderDirection = VerticalRenderDirection.TOP_TO_BOTTOM;
  horizontalRenderDirection = HorizontalRenderDirection.LEFT_TO_RIGHT;
  /** After every item of a list, the last included. */
  itemSpacing = 10;
  /** For a grid that scrolls vertically. */
  cols = 2;
  girdVertRowsSpacing = 10;
  girdVertColsSpacing = 10;
  /** For a grid that scrolls horizontally. */
  rows = 2;
  girdHoriColsSpacing = 10;
  girdHoriRowsSpacing = 10;
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  paddingRight = 0;
  /** For the outer of two nested lists: its node also hears the touches that begin on the inner one. */
  enableNestedSupport = false;
  /** Follows a slow scroll less often than a fast one. */
  autoOptimizePerformance = true;
  /** The share of a view's items that is kept ready on each side. */
  cacheRatio = 0.1;
}
