/*
 * Exercises the facade from outside. Each test builds a fresh facade whose commands and mediators
 * write into one shared array, so an assertion on that array checks the order of delivery as well
 * as who was reached.
 */
import { expect, test } from 'vitest';
import { BaseProxy } from './BaseProxy';
import { Command } from './Command';
import { Facade } from './Facade';
import { Mediator, type NoticeHandlers } from './Mediator';
import type { Notification } from './Notification';

/**
 * Merged into the payload table for the type checker alone; it makes the body of this notice a
 * string.
 */
declare module './Notification' {
  interface NoticePayloads {
    FACADE_TEST_SAID: string;
  }
}

const SAID = 'FACADE_TEST_SAID';

/**
 * The view is itself a function, so handling a notice is just calling it. The fixed name is shared
 * by every instance.
 */
class EchoMediator extends Mediator<(word: string) => void> {
  static override readonly NAME = 'Echo';
  protected readonly handlers: NoticeHandlers = { [SAID]: (word) => this.view(word) };
}

function setUp() {
  const facade = new Facade();
  const heard: string[] = [];
  // `then` runs while the notice is still being delivered, after the word is recorded, which lets
  // a test change registrations midway.
  const listen = (who: string, then?: () => void) => {
    const mediator = new EchoMediator((word) => {
      heard.push(`${who}:${word}`);
      then?.();
    });
    facade.registerMediator(mediator);
    return mediator;
  };
  const command = (who: string) =>
    class extends Command<typeof SAID> {
      execute(notice: Notification<typeof SAID>) {
        heard.push(`${who}:${notice.getBody()}`);
      }
    };
  return { facade, heard, listen, command };
}

test('a command bound again is replaced and still runs before the mediators', () => {
  const { facade, heard, listen, command } = setUp();
  facade.registerCommand(SAID, command('old'));
  listen('view');
  // The binding keeps the place it took before the view registered, so `new:a` comes ahead of
  // `view:a`.
  facade.registerCommand(SAID, command('new'));
  facade.sendNotification(SAID, 'a');
  facade.removeCommand(SAID);
  facade.sendNotification(SAID, 'b');
  expect(heard).toEqual(['new:a', 'view:a', 'view:b']);
});

test('mediators of one name each hear their notices and leave alone', () => {
  const { facade, heard, listen } = setUp();
  const first = listen('first');
  const second = listen('second');
  // Has the name and the view function of `first`, so it is ignored. Were it accepted, `first:a`
  // would be heard twice.
  facade.registerMediator(new EchoMediator(first.view));
  facade.sendNotification(SAID, 'a');
  facade.removeMediator(first);
  facade.sendNotification(SAID, 'b');
  expect(heard).toEqual(['first:a', 'second:a', 'second:b']);
  expect(facade.retrieveMediator('Echo')).toBe(second);
  // With `first` gone, the name now finds `second`, and no mediator of that name remains.
  facade.removeMediator('Echo');
  expect(facade.hasMediator('Echo')).toBe(false);
});

test('a notice reaches neither a mediator added during its delivery nor one removed', () => {
  const { facade, heard, listen } = setUp();
  listen('first', () => {
    // `closed` is declared further down, which works because this callback runs only once the
    // notice is sent. Delivery walks a copy of the observers, so `late` is not in it, and `closed`
    // is skipped as no longer registered.
    facade.removeMediator(closed);
    listen('late');
  });
  const closed = listen('closed');
  facade.sendNotification(SAID, 'a');
  expect(heard).toEqual(['first:a']);
});

test('a proxy is found under its NAME and can send from its registration on', () => {
  class GreeterProxy extends BaseProxy {
    static override readonly NAME = 'Greeter';
    override onRegister() {
      this.sendNotification(SAID, 'hello');
    }
  }
  const { facade, heard, listen } = setUp();
  // Must listen before the proxy is registered, because the greeting is sent during the
  // registration itself.
  listen('view');
  expect(facade.retrieveProxy('Greeter')).toBeNull();
  facade.registerProxy(new GreeterProxy());
  expect(facade.retrieveProxy('Greeter')).toBeInstanceOf(GreeterProxy);
  expect(heard).toEqual(['view:hello']);
});
