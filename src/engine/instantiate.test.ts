/*
 * Checks how blueprints and live nodes become new trees, above all where references end up. A
 * small gauge, embedded twice in a dashboard, gives links that resolve inside the gauge and links
 * that have to climb out of it; the same pair then shows which references a clone redirects.
 */
import { describe, expect, it } from 'vitest';
import { embed, link, node, prefab, use } from './blueprint';
import { Component } from './Component';
import { Sprite } from './graphics/Sprite';
import { instantiate } from './instantiate';
import type { Node } from './Node';

class Gauge extends Component {
  static readonly layout = prefab('Gauge', { w: 80 }, node('needle', { with: [use(Sprite, { picture: 'needle' })] }));
  needle: Sprite | null = null;
  marks: Node[] = [];
  limits = [0, 1];
}

/**
 * Both gauges hold a "needle", and each link searches its own gauge first. "mark" is found in
 * neither, so the search climbs to the dashboard.
 */
const dashboard = prefab(
  'Dashboard',
  {},
  node('mark', { x: 5 }),
  ...['left', 'right'].map((name) =>
    embed(name, Gauge, { y: 9 }, { needle: link('needle', Sprite), marks: [link('mark')], limits: [2, 3] }),
  ),
);

describe('instantiate', () => {
  it('follows a link to the nearest node of that name, and shares no settings between instances', () => {
    const root = instantiate(dashboard);
    const [left, right] = root.getComponentsInChildren(Gauge);
    expect(right?.needle?.node).toBe(root.child('right/needle'));
    expect(right?.marks).toEqual([root.child('mark')]);
    expect(right?.limits).not.toBe(left?.limits);
    // The width comes from the gauge's own layout, the y from where it is embedded.
    expect([right?.node.w, right?.node.y]).toEqual([80, 9]);
    expect(dashboard.assetAddresses).toEqual(['needle']);
  });

  it('clones present values, with inner references pointing into the copy and outer ones kept', () => {
    const root = instantiate(dashboard);
    const gauge = root.getComponentInChildren(Gauge) ?? expect.unreachable();
    // `grey` was not set by the blueprint, so it reaches the copy only through the names that the
    // sprite's classes list as cloned.
    Object.assign(gauge.needle ?? {}, { grey: true, picture: 'other' });
    gauge.node.opacity = 100;
    const copy = instantiate(gauge.node);
    const twin = copy.getComponent(Gauge);
    expect(twin?.needle?.node).toBe(copy.child('needle'));
    // The mark lies outside the copied gauge and has no twin, so the copy keeps pointing at the
    // original.
    expect(twin?.marks[0]).toBe(root.child('mark'));
    expect([twin?.needle?.grey, twin?.needle?.picture, copy.opacity]).toEqual([true, 'other', 100]);
  });

  it('names a link that leads nowhere', () => {
    expect(() => instantiate(node('a', { with: [use(Gauge, { marks: [link('ghost')] })] }))).toThrow(/ghost/);
  });
});
