/*
 * Runs CompoundEffect in a live scene and checks how its hold count governs its node's lifetime,
 * for a one-shot, an effect that stays and a loop. The tests run animation time forward and then
 * look at the host's children.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { director, Node } from '@/engine';
import { run, startUi } from '@/ui/testing/startUi';
import { CompoundEffect, EffectCompound } from './CompoundEffect';

let host: Node;

beforeEach(async () => {
  await startUi();
  host = new Node('host');
  director.scene.addChild(host);
});

it('plays once for two holds, and stays until the second is released', async () => {
  const ended = vi.fn();
  const effect = new CompoundEffect(EffectCompound.PieceArrive, host, ended, {});
  await Promise.all([effect.inc(), effect.inc()]);
  await run(3);
  // The animation's end gave back one of the two holds, hence a count of 1. The callback ran
  // because a context object was passed.
  expect([host.children.length, effect.count, ended.mock.calls.length]).toEqual([1, 1, 1]);
  effect.dec();
  expect(host.children).toEqual([]);
});

it('keeps a bankruptcy mark until it is forced off', async () => {
  const effect = new CompoundEffect(EffectCompound.Bankrupt, host);
  await effect.inc();
  await run(2);
  effect.exit();
  expect(host.children).toHaveLength(1);
  effect.exit(true);
  expect(host.children).toEqual([]);
});

it('never shows a loop that was removed while it was being made, and can show it later', async () => {
  const effect = new CompoundEffect(EffectCompound.Charging, host);
  void effect.inc();
  // The hold goes while the prefab is still awaited, so `make` finds a newer removal and adds
  // nothing.
  effect.dec();
  await run(0.1);
  expect(host.children).toEqual([]);
  await effect.inc();
  await run(3);
  expect(host.children).toHaveLength(1);
});
