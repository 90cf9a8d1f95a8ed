/*
 * Gathers what is known about the device and the app into ModelLocator, then copies it from there
 * into the HTTP headers and the analytics properties. The description comes as JSON text over a
 * bridge event on a native platform, and from fixed desktop values plus a named guest identity in
 * a browser. Both copying steps read ModelLocator, so they have to follow the step that fills it.
 * The same parsing also gives hostVersion its answer, without touching the model.
 */
import { ecs } from '@/framework/ecs/ecs';
import { setting } from '@/framework/settings';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { EnvironmentType } from '@/model/EnumLocator';
import { type AppModel, ModelLocator } from '@/model/ModelLocator';
import { isRecord, type JsonRecord, parseRecord } from '@/model/wire/json';
import { netConfig } from '@/net/netConfig';
import { guestName } from '@/platform/adapters/guestIdentities';
import { TAPublicProperty } from '@/platform/analytics/TADefine';
import { tracker } from '@/platform/analytics/TDAnalyticsMgr';
import { bridge } from '@/platform/bridge/bridge';
import { NativeUtils } from '@/platform/NativeUtils';
import { milestone } from '../milestone';
import { testIdentity } from './testIdentities';

/**
 * Read and written before the storage prefix changes in test, so the name is not kept behind its
 * own prefix.
 */
const ACCOUNT_KEY = '__account__';

const APP_IDENTITY = { appKey: setting('APP_KEY', 'kQzRwLud'), appId: '1', gameId: '20', gameCode: 'ludo' };

/** What a browser says of itself in place of a phone. */
const DESKTOP = {
  deviceBrand: 'web-chrome',
  deviceHardware: 'windows',
  os: 'win11',
  osVersion: '11',
  deviceManufacturer: 'Microsoft',
  sdkVersion: '11',
  countryCode: 'CN',
  language: 'en',
  curlanguage: 'en',
  roomId: '100001',
  anchorId: '100002',
  userCode: '100003',
  anchorType: '0',
  isMaster: true,
  isAdmin: false,
  isRob: false,
  isStatusHeight: false,
} satisfies Partial<AppModel>;

const TEST_USER = { level: 50, nickname: setting('TEST_NICKNAME', 'Tester'), avatar: setting('TEST_AVATAR') };

/**
 * Numbers become text, so a version code of 120 gives '120' and 0 gives '0'. Null, booleans,
 * objects and whatever is absent give ''.
 */
const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/**
 * The one id fills three fields and the one language fills two, because the headers and analytics
 * properties read them under separate names.
 */
function describePhone(info: JsonRecord): Partial<AppModel> {
  // A device that is absent or no record becomes an empty one, so the reads below yield '' instead
  // of throwing. deviceInfo checks the original again, to be '' and not '{}' in that case.
  const device = isRecord(info.device) ? info.device : {};
  const [id, language] = [textOf(info.id), textOf(info.language)];
  return {
    os: textOf(info.os),
    androidID: id,
    deviceIDFA: id,
    deviceIMEI: id,
    appVersion: textOf(info.versionCode),
    countryCode: textOf(info.country),
    language,
    curlanguage: language,
    deviceInfo: isRecord(info.device) ? JSON.stringify(device) : '',
    deviceBrand: textOf(device.brand),
    deviceHardware: textOf(device.hardware),
    osVersion: textOf(device.osVersion),
    deviceManufacturer: textOf(device.manufacturer),
    sdkVersion: textOf(device.apiLevel),
  };
}

/** Finds out which device and app this is, and makes every request and analytics event say so. */
export class AccountModelComp extends ecs.Comp {
  /** Never rejects. On a phone it waits for the host, however long that takes. */
  async completeness(): Promise<void> {
    // The matching return milestone comes at different points: in a browser before the identity is
    // taken, on a phone after the headers and properties are set.
    milestone('GET_DEVICE_INFO');
    const { native } = OS.os;
    if (native) this.deploy(await askHost());
    else {
      milestone('GET_DEVICE_INFO_RETURN');
      this.test();
    }
    this.https();
    this.setSuperProperties();
    if (native) milestone('GET_DEVICE_INFO_RETURN');
  }

  /** Takes the host's description. What it lacks is empty. */
  deploy(text: string): void {
    // Text that cannot be used is logged and startup goes on. Every field of describePhone is then
    // '', and overwrites what ModelLocator held before.
    const info = parseRecord(text);
    if (!isRecord(info?.device)) console.error("The host's description of the device is malformed");
    Object.assign(ModelLocator, describePhone(info ?? {}), APP_IDENTITY);
  }

  /** Takes the browser identity that the page's address names. Each has a storage of its own. */
  test(): void {
    const name = guestName();
    const { deviceIDFA, deviceIMEI, userId } = testIdentity(name);
    // Unlike deploy, this also sets the user id, which comes from the same name as the device ids.
    Object.assign(ModelLocator, APP_IDENTITY, DESKTOP, { deviceIDFA, deviceIMEI, userId });
    Object.assign(ModelLocator.user, TEST_USER);
    // This must stay above the change of prefix, or the name would be looked up and saved in the
    // storage of the identity it selects.
    if (veltro.storage.get(ACCOUNT_KEY) !== name) veltro.storage.set(ACCOUNT_KEY, name);
    veltro.storage.prefix = `${name}@`;
    // The sound switches were read before the prefix was known, and will be saved behind it.
    veltro.audio.load();
  }

  /**
   * Call it after deploy or test. The values are read at this moment: a later change in
   * ModelLocator, such as another language, does not reach a header until that header is added
   * again.
   */
  https(): void {
    const headers = {
      'Content-Type': 'application/json',
      'X-APP-KEY': ModelLocator.appKey,
      'X-Language': ModelLocator.curlanguage,
      'X-APP-VERSION': ModelLocator.appVersion,
      'X-APP-CHANNEL': ModelLocator.appChannel,
      'X-APP-ID': ModelLocator.appId,
      'X-Country-Code': ModelLocator.countryCode,
      'X-DEVICE-IDFA': ModelLocator.deviceIDFA,
      'X-DEVICE-ANDROIDID': ModelLocator.androidID,
      'X-DEVICE-IMEI': ModelLocator.deviceIMEI,
    };
    veltro.http.server = netConfig.http;
    for (const [name, value] of Object.entries(headers)) veltro.http.addHeader(name, value);
  }

  reset(): void {}

  private setSuperProperties(): void {
    // These too are the values of this moment. The test flag is true in every environment other
    // than production.
    tracker().setSuperProperties({
      [TAPublicProperty.DEVICE_ID]: ModelLocator.androidID,
      [TAPublicProperty.CHANNEL]: ModelLocator.appChannel,
      [TAPublicProperty.VERSION]: ModelLocator.appVersion,
      [TAPublicProperty.OS]: ModelLocator.os,
      [TAPublicProperty.OS_VERSION]: ModelLocator.osVersion,
      [TAPublicProperty.DEVICE_MANUFACTURER]: ModelLocator.deviceManufacturer,
      [TAPublicProperty.DEVICE_BRAND]: ModelLocator.deviceBrand,
      [TAPublicProperty.DEVICE_HARDWARE]: ModelLocator.deviceHardware,
      [TAPublicProperty.LANGUAGE]: ModelLocator.language,
      [TAPublicProperty.IS_TEST]: netConfig.environment !== EnvironmentType.production,
    });
  }
}
ecs.register('AccountModel', AccountModelComp);

/** The version code of the app around the game. */
export const hostVersion = async () => describePhone(parseRecord(await askHost()) ?? {}).appVersion ?? '';

/**
 * There is no time limit and no rejection: completeness and hostVersion stay pending until the
 * event arrives.
 */
function askHost(): Promise<string> {
  return new Promise((resolve) => {
    // Listening starts before the question is put, so that an answer given during the call itself
    // is not missed.
    bridge.once('mobileInfo', resolve);
    NativeUtils.General.mobileInfo();
  });
}
