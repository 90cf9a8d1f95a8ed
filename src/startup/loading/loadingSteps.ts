/** What is loaded and asked before the first screen. A step that fails is logged, and the next one follows. */

import { assets, type Bundle, type Progress } from '@/engine';
import { JsonUtil } from '@/framework/config/JsonUtil';
import { LANGUAGES } from '@/framework/language/languages';
import { veltro } from '@/framework/veltro';
import { BoardSpine } from '@/game/board/boardArt';
import { Apps } from '@/model/Apps';
import { HallPageType, StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { ClientReport } from '@/net/api/account';
import { LANGUAGE_KEY, useLanguage } from '@/net/useLanguage';
import { PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { LayerType } from '@/ui/layers/types';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { RES } from '@/ui/res/ResManager';
import { UIConfigData } from '@/ui/UIConfigData';
import { showLaunchFailure } from '@/ui/vital/launchFailure';
import { openVital } from '@/ui/vital/openVital';
import { milestone } from '../milestone';

const FIRST_SCREENS = 'ui/listings/init';
/** All sounds of a board are in one file. */
const BOARD_SOUND = 'audios/game/game_dice';
const TABLES = ['QueriesShowings', 'PropsList', 'ShopList'];
/** Fetched ahead, since they are wanted just when nothing can be fetched any more. */
const TROUBLE_SCREENS = [UIID.NetInvalidTips, UIID.NetOffDialog, UIID.ReconnectDialog, UIID.GeneralDialog];

const prefabsOnLayer = (wanted: LayerType) =>
  Object.values(UIConfigData).flatMap(({ layer, prefab }) => (layer === wanted ? [prefab] : []));

const logged = (step: string) => (error: unknown) => console.warn(`${step} failed:`, error);

function preferredLanguage(): string {
  const system = globalThis.navigator?.language?.split('-')[0] ?? '';
  const wishes = [veltro.storage.get(LANGUAGE_KEY), ModelLocator.language, system];
  return wishes.find((wish) => LANGUAGES.some((code) => code === wish)) ?? 'en';
}

/** Where a language cannot be had, English will do. Without any, the player would see the keys of the texts. */
async function loadTexts(code: string): Promise<void> {
  const { language, gui } = veltro;
  await language.setLanguage(code);
  if (language.textsMissing) await language.setLanguage('en');
  if (!language.textsMissing) return;
  await new Promise<void>((retry) => showLaunchFailure(gui.root, retry, code));
  await loadTexts(code);
}

/** The language brings its own type with it. */
async function loadLanguage(): Promise<void> {
  const code = preferredLanguage();
  const { languagePathJson: json, languagePathTexture: texture } = veltro.config.game;
  Object.assign(veltro.language.pack, { json, texture });
  useLanguage(code);
  await loadTexts(code);
  veltro.storage.set(LANGUAGE_KEY, code);
}

export async function loadCommonResources(): Promise<void> {
  await loadLanguage();
  await assets.bundleOf('internal').loadDir('internal').catch(logged('Loading the common assets'));
  milestone('LOAD_COMMON_RESOURCE_COMPLETE');
}

/** Without a stored token the player can sign in while the loading goes on underneath. */
export function checkDeviceAndToken(): void {
  const login = Apps.loginProxy;
  login.deviceRegister().then((known) => {
    ModelLocator.isNewDevice = !known;
  }, logged('The device check'));
  login.loginByLoadedSetting = veltro.storage.get(StorageKey.TOKEN) !== '';
  if (!login.loginByLoadedSetting) void openVital(UIID.Login);
}

export async function loadTables(): Promise<void> {
  await Promise.all(TABLES.map(JsonUtil.loadAsync));
  Apps.httpProxy.clientReport(ClientReport.Launch, ModelLocator.deviceInfo).catch(logged('The client report'));
}

/** Asks at once for the files of the later steps, each of which would otherwise wait out the one before. */
export function fetchAhead(): void {
  for (const table of TABLES) void JsonUtil.loadAsync(table);
  void loadFirstScreens();
}

/** The hall, the match and the offline game. What pops up over a match is left to `loadMatchDialogs`. */
export async function loadFirstScreens(onProgress?: Progress): Promise<void> {
  const later = prefabsOnLayer(LayerType.PopUp);
  const load = (res: Bundle) => {
    const first = res.pathsUnder(FIRST_SCREENS).filter((path) => !later.includes(path));
    return res.load([...first, PAGE_ADDRESSES[HallPageType.Home]], undefined, onProgress);
  };
  await assets.loadBundle(RES).then(load).catch(logged('Loading the first screens'));
}

/** With them comes the basic board, which stands in for all others, and is the one that is played on without a line. */
export async function loadMatchDialogs(): Promise<void> {
  const res = assets.bundle(RES);
  const { resChess, defaultBoardId } = ResCtrl.Ins;
  const loads = [
    res.loadDir(FIRST_SCREENS),
    res.loadDir(`${resChess}/sp${defaultBoardId}`),
    res.load([BoardSpine.basicDie, BoardSpine.basicPiece]),
    assets.bundleOf(BOARD_SOUND).load(BOARD_SOUND),
  ];
  await Promise.all(loads).catch(logged("Loading the match's dialogs"));
}

/** Brings the other features' code into the browser's cache, so that their screens need not wait for it. */
export async function fetchCode(): Promise<void> {
  // Whatever has not come by then, a screen fetches itself.
  await assets.fetchListed('code/index.json').catch(() => {});
}

export async function loadTroubleScreens(): Promise<void> {
  const prefabs = TROUBLE_SCREENS.map((id) => UIConfigData[id].prefab);
  await assets.bundle(RES).load(prefabs).catch(logged('Loading the connection screens'));
}
