/*
 * Decides which level packs a device may list and how each of them looks. The pagers pass the
 * server's group through the filter before they build pages, and each page then looks up its title
 * and background by product id.
 */
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { EnvironmentType } from '@/model/EnumLocator';
import type { PackGroup, SpecialPack } from '@/net/api/shop';

export const WELCOME_PACK = '3011';
const IOS_PACK = '3005';

/** On the packs' own screen, or inside another one. */
export type PagerPlace = 'screen' | 'embedded';

interface PackLook {
  background: number;
  title: string;
}

const STARTER_LOOK = { background: 1, title: 'translate_186' };
const LOOKS: Record<string, PackLook> = {
  3000: STARTER_LOOK,
  3001: { background: 2, title: 'translate_187' },
  3002: { background: 3, title: 'translate_188' },
  3003: { background: 4, title: 'translate_189' },
  3004: { background: 5, title: 'translate_528' },
  3005: { background: 5, title: 'translate_529' },
  3006: { background: 6, title: 'translate_530' },
  3007: { background: 7, title: 'translate_531' },
  3008: { background: 8, title: 'translate_532' },
  3009: { background: 9, title: 'translate_533' },
  3010: { background: 10, title: 'translate_534' },
  3011: { background: 11, title: 'translate_608' },
};

/**
 * An id without an entry, such as '4000', gets the look of 3000, so a new pack from the server
 * still has a title and a background.
 */
export const lookOf = (productId: string): PackLook => LOOKS[Number(productId)] ?? STARTER_LOOK;

/** The packs that this device may show there. */
export function listedPacks(group: PackGroup | null | undefined, where: PagerPlace): SpecialPack[] {
  const packs = group?.specProducts ?? [];
  // The device rules hold in production; elsewhere the whole list is shown.
  if (veltro.config.game.environment !== EnvironmentType.production) return packs;
  const { ios, android } = Utils.OS.os;
  return packs.filter(({ productId }) => {
    if (productId === IOS_PACK) return ios;
    // The welcome pack is dropped in one case: embedded in another screen on a device that is not
    // Android.
    return productId !== WELCOME_PACK || android || where === 'screen';
  });
}
