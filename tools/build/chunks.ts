/**
 * How the code is cut into files.
 * A file holds the modules that match, and whatever they import that no earlier file holds. So a file needs only those
 * before it, and the road to the hall is a handful of requests. Everything else is one file for each feature: cut screen
 * by screen it was 200, and opening a screen took a row of them.
 */
const CHUNKS = {
  // The dice are here for the test handle, which would otherwise make a page wait for the whole game.
  core: /src\/(startup\/launch\/Main|engine\/browser\/startInBrowser|game\/offline\/server\/dice)\.ts$/,
  title: /src\/(startup\/(loading|login|connection|update\/store)\/|ui\/dialogs\/(CommonPrompt|GeneralDialog))/,
  hall: /src\/(hall\/(shell|home|legacy)\/|ui\/(widgets\/|marquee\/|guides\/GuideController))/,
  game: /src\/game\/(?!settlement\/|offline\/settle\/|match\/(help|bankruptcy|quit)\/)/,
  // What pops up over a match follows behind the first screen.
  results: /src\/game\//,
  widgets: /src\/ui\/(?!guides\/)/,
  modes: /src\/hall\/modes\//,
  guides: /src\/(hall\/(tutorial|recommend)|ui\/guides)\//,
  shop: /src\/shop\//,
  social: /src\/social\//,
  rooms: /src\/rooms\//,
  ranked: /src\/ranked\//,
  tournament: /src\/tournament\//,
  rewards: /src\/rewards\//,
  others: /src\/(hall|startup)\/\w+\//,
};
const FOR_TESTS = /\.(story|fixture)\.ts$|\/testing\//;

export const chunkGroups = Object.entries(CHUNKS).map(([name, modules]) => ({
  name,
  test: (id: string) => modules.test(id.replaceAll('\\', '/')) && !FOR_TESTS.test(id),
}));
