/*
 * Checks which HTTP and socket addresses follow from the environment and the settings, and that a
 * host picked in the chooser is in place before the launch. The table builds a fresh `NetConfig`
 * for each row, while the chooser test works on the shared `netConfig`.
 */
import { afterEach, expect, test } from 'vitest';
import { Button, EditBox, Label, Node } from '@/engine';
import { mount, step } from '@/engine/testing/stage';
import { NetConfig, netConfig } from './netConfig';
import { Service } from './Service';

afterEach(() => {
  globalThis.ludoSettings = undefined;
});

// A production host gets the secure scheme and a path, with no port to append. Without one, a
// development build falls back to the development address, and a whole URL overrides both.
test.each<[string, Record<string, string>, string, string]>([
  ['test', {}, 'http://127.0.0.1:8106', 'ws://127.0.0.1:9999'],
  ['staging', { API_HOST: 'box', API_PORT: '1', SOCKET_PORT: '2' }, 'http://box:1', 'ws://box:2'],
  ['production', { PRODUCTION_HOST: 'live' }, 'https://live/match/', 'wss://live/ludo-server/'],
  ['production', {}, 'http://127.0.0.1:8106', 'ws://127.0.0.1:9999'],
  ['production', { API_URL: 'https://a/b', SOCKET_URL: 'wss://c' }, 'https://a/b', 'wss://c'],
])('%s with %j', (environment, settings, http, ws) => {
  globalThis.ludoSettings = settings;
  // Built after the settings are assigned, because the addresses are worked out during
  // construction.
  const config = new NetConfig();
  config.environment = environment;
  expect([config.http, config.ws]).toEqual([http, ws]);
});

test('the chooser moves the debug environment alone, and then launches', () => {
  const [dropdownButton, dropdownList, confirmButton] = [new Node('open'), new Node('list'), new Node('ok')];
  const address = new Node('address').addComponent(EditBox);
  const service = mount(new Node('Service')).addComponent(Service);
  service.parts = {
    address,
    dropdownButton,
    dropdownLabel: dropdownButton.addComponent(Label),
    dropdownList,
    confirmButton,
  };
  const addresses: string[] = [];
  service.launch = () => {
    // Read before the switch to debug, to show that the chosen host leaves the test environment's
    // address alone.
    addresses.push(netConfig.ws);
    netConfig.environment = 'debug';
    addresses.push(netConfig.ws);
  };
  step();
  service.onClickSelectDropdownList('10.0.0.7');
  confirmButton.emit('click', confirmButton.addComponent(Button));
  expect(addresses).toEqual(['ws://127.0.0.1:9999', 'ws://10.0.0.7:9999']);
});
