/**
 * Builds the addresses of the hall's pictures and skeletons from names.
 */
export const hallPicture = (name: string): string => `ui/gui/hall/texture/${name}`;
export const hallSkeleton = (name: string): string => `ui/gui/hall/spine/${name}`;
