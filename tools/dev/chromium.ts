import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import type { LaunchOptions } from '@playwright/test';
import { giveUp } from './environment';

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const APPLICATIONS = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];
const INSTALL = 'apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium fonts-noto-color-emoji';

/** WebGL is emulated, but the page and its 2D canvases are not drawn through that emulation, which is far slower. */
const WITHOUT_A_GRAPHICS_CARD = [
  '--enable-unsafe-swiftshader',
  '--disable-gpu-compositing',
  '--disable-accelerated-2d-canvas',
];

/**
 * With each window the browser opens two pages of its own for the address bar, which cost as much as one of the game.
 * The last such list is the only one that counts, so this repeats what Playwright's own keeps from the network.
 */
const WITHOUT_FEATURES = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AimEnabled',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PreconnectToSearch',
];

function search(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = COMMANDS.flatMap((command) => folders.map((folder) => join(folder, command)));
  return [...onPath, ...APPLICATIONS].find((path) => existsSync(path));
}

function install(): string | undefined {
  if (process.getuid?.() !== 0) return undefined;
  console.log('Installing Chromium…');
  spawnSync(INSTALL, { shell: true, stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
  return search();
}

/** The browser that CHROMIUM_PATH names, else one on this machine, else one installed now. */
export function findChromium(): string {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) return existsSync(chosen) ? chosen : giveUp(`CHROMIUM_PATH names "${chosen}", which does not exist.`);
  return (
    search() ??
    install() ??
    giveUp('No Chromium found: install it (sudo apt-get install chromium) or set CHROMIUM_PATH.')
  );
}

export function launchOptions(): LaunchOptions {
  return {
    executablePath: findChromium(),
    args: [
      `--disable-features=${WITHOUT_FEATURES}`,
      '--disable-background-networking',
      '--disable-quic',
      '--mute-audio',
      ...WITHOUT_A_GRAPHICS_CARD,
    ],
  };
}
