/*
 * Answers questions about the phone from its profile and passes small requests, such as copying or
 * opening a page, to the surface. Calls that have an answer emit an event. The others end at the
 * surface.
 */
import type { Calls, Handset } from '../Handset';

/** Who the phone is, and its small services. */
export function device(phone: Handset): Calls {
  const { profile, surface } = phone;
  const { os, deviceId, channel, country, language } = profile;
  const hardware = {
    brand: 'simulated',
    hardware: 'browser',
    osVersion: '14',
    manufacturer: 'Simulated',
    apiLevel: 34,
  };
  const showStorePage = () => surface.note("A real phone would open the app's page in its store.");

  return {
    ping: () => phone.emit('pong'),
    getChannelInfo: () => phone.emit('getChannelInfo', channel),
    mobileInfo: () =>
      phone.emit('mobileInfo', {
        os,
        id: deviceId,
        versionCode: profile.versionCode,
        country,
        language,
        device: hardware,
      }),
    GetNativeDeviceInfo: () =>
      phone.emit('GetNativeDeviceInfoResp', {
        deviceId,
        country,
        packageVersion: profile.versionCode,
        deviceBrand: hardware.brand,
      }),
    // Confirms the copy with an event, whereas `clipboard2` copies without a word.
    clipboard(text) {
      surface.copy(text);
      phone.emit('clipboard');
    },
    clipboard2: (text) => surface.copy(text),
    vibrate: (json) => surface.vibrate(JSON.parse(json).time),
    openWeb: (url) => surface.openWeb(url),
    openWhatsApp: (url) => surface.openWeb(url),
    openInGooglePlay: showStorePage,
    openOrInstallApp: showStorePage,
    // Every app counts as installed. The `callbackId` goes back unchanged, so that the client can
    // match the answer to its question.
    checkAppInstalled: (json) =>
      phone.emit('handleCheckInstalledCallback', { callbackId: JSON.parse(json).callbackId, installed: true }),
    closeApp: () => surface.note('A real phone would close the app.'),
    RequestRoom() {
      // Read from the profile at the time of the call and cleared there afterwards, so an
      // invitation is handed over once. A copy taken at the start would be delivered again.
      phone.emit('ResponseRoom', profile.roomLink);
      profile.roomLink = '';
    },
  };
}
