import { Component } from '@/engine';
import { prefab } from '../../kit';
import { chatList } from '../builders';
import { ListLayout } from '../list-layout/ListLayout';
import { ChatTestItem3Child } from './chatRows';
import { ROW_WIDTH } from './chatRows.layout';

/** The chat in the demo's overlay: the texts sent so far, in the list that real chat rooms use. */
export class ChatTestView extends Component {
  static readonly layout = prefab('ChatTestView', {}, chatList('Messages', { w: ROW_WIDTH, h: 660 }, { SpaceY: 4 }));

  show(texts: readonly string[]): void {
    const list = this.node.getComponentInChildren(ListLayout);
    list?.Init(
      ChatTestItem3Child,
      (row, index) => row.getComponent(ChatTestItem3Child)?.setText(texts[index] ?? ''),
      (index) => index,
    );
    list?.Render(texts.length, texts.length - 1);
  }
}
