/*
 * Checks editing with and without a host field. `editBox` mounts a box and logs its events in
 * order, so the cases can compare both the text and the sequence of events. Text goes in through
 * `type`, as a host's field would send it.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { node, use } from '../blueprint';
import { clearScene, mount, step, tap } from '../testing/stage';
import { Button } from './Button';
import { EditBox } from './EditBox';
import { textInput } from './textInput';

afterEach(() => {
  clearScene();
  // The host hook is shared, so one left behind would open fields in later tests.
  textInput.open = null;
});

function editBox() {
  const fitting = use(EditBox, { maxLength: 4, placeholder: 'Code' });
  const box = mount(node('box', { w: 300, h: 80, with: [fitting] })).getOrAddComponent(EditBox);
  const heard: string[] = [];
  for (const name of ['editing-began', 'text-changed', 'editing-ended'] as const) {
    box.node.on(name, () => heard.push(name));
  }
  return { box, heard };
}

describe('EditBox', () => {
  it('works without a host, never cuts an emoji in half, and ends before the tap that ends it', () => {
    const { box, heard } = editBox();
    const send = mount(node('send', { y: 300, w: 80, h: 80, with: [use(Button)] }));
    send.on('click', () => heard.push('click'));
    expect(box.placeholderLabel).toMatchObject({ string: 'Code', enabled: true });
    tap(box.node);
    // The emoji takes two UTF-16 units, making five; cutting at four leaves half a pair, which is
    // dropped too.
    box.type('abc🎲');
    tap(send);
    expect([box.textLabel?.string, box.placeholderLabel?.enabled]).toEqual(['abc', false]);
    expect(heard).toEqual(['editing-began', 'text-changed', 'editing-ended', 'click']);
  });

  it.each(['٤٨٢٩', '۴۸۲۹', '४८२९', '৪৮২৯', ' 4a8-2٩'])('a numeric one reads %j as 4829', (typed) => {
    const { box } = editBox();
    box.inputMode = 'numeric';
    // Other characters go before the length limit applies; cutting " 4a8-2٩" first would leave
    // only 48.
    box.type(typed);
    expect(box.string).toBe('4829');
  });

  it("keeps the host's field in step with its text and place, and closes it silently when it goes", () => {
    const field = { show: vi.fn(), close: vi.fn() };
    textInput.open = () => field;
    const { box, heard } = editBox();
    box.node.on('text-changed', () => {
      // Setting `string` emits nothing, so this listener cannot call itself again.
      box.string = box.string.replace(/\D/g, '');
    });
    box.focus();
    box.type('1a2');
    box.node.y = 100;
    step();
    // The width is 300 less an inset of 16 on both sides.
    expect(field.show.mock.lastCall?.[0]).toMatchObject({ text: '12', box: { y: 700, width: 268 } });
    box.node.destroy();
    expect([field.close.mock.calls.length, EditBox.focused, heard.at(-1)]).toEqual([1, null, 'text-changed']);
  });
});
