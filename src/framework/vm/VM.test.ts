/*
 * Exercises the path from a plain write on a registered record, through the watch, to the bound
 * label, dot or bar. Every test uses the tag TEST in a registry shared by the module, so each must
 * leave it empty for the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Label, node, ProgressBar, RichText, use } from '@/engine';
import { clearScene, mount } from '@/engine/testing/stage';
import { VM } from './VM';
import { bindText } from './VMLabel';
import { bindProgress } from './VMProgress';
import { bindState } from './VMState';

/**
 * Merging the tag into `ViewModels` is what lets the compiler accept paths such as "TEST.exp.now".
 */
declare module './VM' {
  interface ViewModels {
    TEST: {
      exp: { now: number; next: number };
      name: string;
      requests?: number[];
      level: number;
      experience: number;
      nextExp: number;
    };
  }
}

afterEach(() => {
  clearScene();
  VM.remove('TEST');
});

test('a label follows plain writes, also to a record that is registered later or replaced on the way', () => {
  const fittings = [use(Label), bindText(['TEST.exp.now', 'TEST.exp.next'], '{{0}}/{{1}}')];
  const label = mount(node('exp', { with: fittings })).getComponent(Label);
  const user = { exp: { now: 1, next: 10 } };
  // Nothing is registered yet, so both values are undefined and are written as empty texts.
  expect(label?.string).toBe('/');
  VM.add(user, 'TEST');
  user.exp.now++;
  expect(label?.string).toBe('2/10');

  const former = user.exp;
  user.exp = { now: 0, next: 20 };
  // The replaced object is no longer on the path, so its 9 must not reach the label.
  former.now = 9;
  expect(label?.string).toBe('0/20');
  user.exp.now = 5;
  expect(label?.string).toBe('5/20');
  // Watching must add no visible fields to the record and hide none.
  expect(JSON.stringify(user)).toBe('{"exp":{"now":5,"next":20}}');
});

test('a bound value never becomes markup', () => {
  VM.add({ name: '<b>Ana</b>' }, 'TEST');
  const text = mount(node('name', { with: [use(RichText), bindText('TEST.name', '<b>{{0}}</b>!')] }));
  expect(text.getComponent(RichText)?.plainText).toBe('<b>Ana</b>!');
});

test('a dot that began hidden shows itself, in copies too, and a field may be absent at first', () => {
  const user: { requests?: number[] } = {};
  VM.add(user, 'TEST');
  const dot = mount(node('dot', { with: [bindState('TEST.requests')] }));
  const copy = mount(dot);
  expect([dot.active, copy.active]).toEqual([false, false]);
  user.requests = [7];
  expect([dot.active, copy.active]).toEqual([true, true]);
});

test('a destroyed binding no longer listens', () => {
  const user = { level: 1 };
  const locked = vi.fn((level) => level < 3);
  VM.add(user, 'TEST');
  const entry = mount(node('entry', { with: [bindState('TEST.level', locked, 'grey')] }));
  expect(entry.grey).toBe(true);
  clearScene();
  // The predicate already ran when the node was mounted; clearing its calls leaves only those
  // caused by the next write.
  locked.mockClear();
  user.level = 3;
  expect(locked).not.toHaveBeenCalled();
});

test("a field's own accessors keep working under a watch", () => {
  class User {
    private stored = 0;
    get level() {
      return this.stored;
    }
    set level(level) {
      this.stored = Math.min(level, 99);
    }
  }
  const heard = vi.fn();
  const user = new User();
  VM.add(user, 'TEST');
  const stop = VM.bindPath('TEST.level', heard);
  user.level = 500;
  stop();
  user.level = 1;
  // The listener gets 99, the value the setter stored, not the 500 that was written. The write
  // after `stop` is not heard.
  expect(heard.mock.calls).toEqual([[99]]);
});

test('a bar shows the share of two fields, and is empty while there is no total', () => {
  const user = { experience: 30, nextExp: 0 };
  VM.add(user, 'TEST');
  const fittings = [use(ProgressBar), bindProgress('TEST.experience', 'TEST.nextExp')];
  const bar = mount(node('bar', { with: fittings })).getComponent(ProgressBar);
  expect(bar?.progress).toBe(0);
  // The total is a bound path too, so writing it alone redraws the bar: 30 / 120 = 0.25.
  user.nextExp = 120;
  expect(bar?.progress).toBe(0.25);
});
