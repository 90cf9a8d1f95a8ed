/** The stories are dealt out to this many tests in each language. */
export const SHARES = [0, 1, 2, 3, 4, 5];

/** Where a share leaves the names of the views that its stories showed. */
export const viewsFile = (share: number) => `build/journeys/views-${share}.json`;
