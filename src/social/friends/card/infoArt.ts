import { group, type Placement, picture } from '@/ui/kit';

export const infoPicture = (name: string): string => `ui/gui/info/texture/info-${name}`;

export const infoIcon = (name: string): string => infoPicture(`icon-${name}`);

/** The holder of the avatar widget, with a portrait that stands in until the player is known. */
export const avatarHolder = (placement: Placement) =>
  group(
    'avatarNode',
    placement,
    picture('defaultAvatarView', { src: 'ui/gui/common/texture/avatarTEST', size: 100, round: true }),
  );
