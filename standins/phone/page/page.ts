/** Installs the phone that the page's address describes, and then lets the client in. */
import { localStore } from '@/engine/localStore';
import { guestName } from '@/platform/adapters/guestIdentities';
import { getUrlParam } from '@/platform/webAddress';
import type { PhoneProfile } from '../Handset';
import { ScopedStore } from '../ScopedStore';
import { DEFAULT_PROFILE, SimulatedPhone } from '../SimulatedPhone';
import { installBackKey } from './backKey';
import { domSurface } from './domSurface';

const storage = new ScopedStore(localStorage, `phone:${guestName()}:`);

function deviceId(): string {
  const id = storage.getItem('id') ?? crypto.randomUUID().replaceAll('-', '');
  storage.setItem('id', id);
  return id;
}

const ROOM_LINK = 'phone:room';

/** An invitation link waits for the app in the tab. In the address, it would be followed again after every reload. */
function takeRoomLink(): void {
  const address = new URL(location.href);
  const room = address.searchParams.get('room');
  if (room === null) return;
  sessionStorage.setItem(ROOM_LINK, room);
  address.searchParams.delete('room');
  history.replaceState(history.state, '', address);
}

/** Some systems give a name that is no locale, such as "C". */
function systemLocale(): Intl.Locale {
  try {
    return new Intl.Locale(navigator.language.replace(/@.*/, ''));
  } catch {
    return new Intl.Locale('en');
  }
}

function profileOf(id: string): PhoneProfile {
  const ios = getUrlParam('os') === 'ios';
  const { language, region } = systemLocale();
  return {
    os: ios ? 'ios' : 'android',
    owner: getUrlParam('user') || `player-${id.slice(0, 4)}`,
    deviceId: id,
    channel: getUrlParam('channel') || (ios ? 'default' : DEFAULT_PROFILE.channel),
    versionCode: getUrlParam('version') || DEFAULT_PROFILE.versionCode,
    language,
    country: region ?? DEFAULT_PROFILE.country,
    get roomLink() {
      return sessionStorage.getItem(ROOM_LINK) ?? '';
    },
    set roomLink(room) {
      sessionStorage.setItem(ROOM_LINK, room);
    },
    notificationsOn: getUrlParam('notifications') !== 'off',
  };
}

takeRoomLink();
localStore.device = new ScopedStore(storage, 'app:');
globalThis.ludoHost = new SimulatedPhone(profileOf(deviceId()), domSurface, storage);
if (globalThis.ludoHost.os === 'android') installBackKey();
await import('@/startup/launch');
