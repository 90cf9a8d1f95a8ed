import type { BaseProxy } from '@/framework/mvc/BaseProxy';
import type { HttpProxy } from '@/net/proxies/HttpProxy';
import type { RedProxy } from '@/net/proxies/RedProxy';
import type { RankMatchProxy } from '@/ranked/RankMatchProxy';
import type { RankProxy } from '@/ranked/RankProxy';
import type { CollectsProxy } from '@/rewards/collection/CollectsProxy';
import type { DiceGameProxy } from '@/rewards/dice/DiceGameProxy';
import type { PassesHttpProxy } from '@/rewards/pass/PassesHttpProxy';
import type { PageProxy } from '@/rooms/PageProxy';
import type { PaymentProxy } from '@/shop/payment/PaymentProxy';
import type { ChatProxy } from '@/social/chat/ChatProxy';
import type { FriendsProxy } from '@/social/friends/FriendsProxy';
import type { CrushProxy } from '@/social/hosts/CrushProxy';
import type { LoginProxy } from '@/startup/login/LoginProxy';
import type { RaceMainProxy } from '@/tournament/RaceMainProxy';
import type { RaceRoomCreateProxy } from '@/tournament/RaceRoomCreateProxy';
import type { RaceRoomListProxy } from '@/tournament/RaceRoomListProxy';
import { ApplicationFacade } from './ApplicationFacade';
import type { GameStatusProxy } from './GameStatusProxy';

/** Null before start-up has registered the proxy. No feature runs that early, so the type spares them the test. */
function proxy<P extends BaseProxy>(name: string): P {
  return Apps.facade.retrieveProxy<P>(name) as P;
}

/** The way to the facade and to every feature's proxy. Proxies are imported here as types only. */
export class Apps {
  static get facade(): ApplicationFacade {
    return ApplicationFacade.getInstance();
  }

  static get loginProxy(): LoginProxy {
    return proxy('LoginProxy');
  }

  static get httpProxy(): HttpProxy {
    return proxy('HttpProxy');
  }

  static get paymentProxy(): PaymentProxy {
    return proxy('PaymentProxy');
  }

  static get passesHttpProxy(): PassesHttpProxy {
    return proxy('PassesHttpProxy');
  }

  static get collectsProxy(): CollectsProxy {
    return proxy('CollectsProxy');
  }

  static get diceGameProxy(): DiceGameProxy {
    return proxy('DiceGameProxy');
  }

  static get redProxy(): RedProxy {
    return proxy('RedProxy');
  }

  static get pageProxy(): PageProxy {
    return proxy('PageProxy');
  }

  static get friendsProxy(): FriendsProxy {
    return proxy('FriendsProxy');
  }

  static get chatProxy(): ChatProxy {
    return proxy('ChatProxy');
  }

  static get rankProxy(): RankProxy {
    return proxy('RankProxy');
  }

  static get rankMatchProxy(): RankMatchProxy {
    return proxy('RankMatchProxy');
  }

  static get crushProxy(): CrushProxy {
    return proxy('CrushProxy');
  }

  static get raceRoomListProxy(): RaceRoomListProxy {
    return proxy('RaceRoomListProxy');
  }

  static get raceRoomCreateProxy(): RaceRoomCreateProxy {
    return proxy('RaceRoomCreateProxy');
  }

  static get raceMainProxy(): RaceMainProxy {
    return proxy('RaceMainProxy');
  }

  static get gameStatusProxy(): GameStatusProxy {
    return proxy('GameStatusProxy');
  }
}

// For the developer's console.
Object.assign(globalThis, { Apps });
