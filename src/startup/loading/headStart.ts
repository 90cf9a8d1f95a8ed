/** How long the screen after the loading screen has the line to itself, before what nobody waits for is fetched. */
export const HEAD_START_MS = 2000;
