/** The collection's pictures, and how an item's quality shows. */

export const collectPicture = (name: string): string => `ui/gui/collect/texture/${name}`;
export const collectSkeleton = (name: string): string => `ui/gui/collect/spine/${name}`;
export const fragmentBadge = (quality = 0): string => `ui/gui/rankMatch/texture/chest/rm-skin-${quality}`;

/** The number of a quality's backgrounds, and the outlines of the type that stands on them. */
const COMMON = { grade: 1, cellTitle: '#2C571B', title: '#20410C', text: '#064403' };
const RARER: Record<number, typeof COMMON> = {
  2: { grade: 2, cellTitle: '#10029F', title: '#1D0060', text: '#17129A' },
  3: { grade: 3, cellTitle: '#4E0D85', title: '#481F73', text: '#6F1CB2' },
};

export const lookOf = (quality = 0) => RARER[quality] ?? COMMON;
