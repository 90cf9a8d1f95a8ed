import type { AvatarViewParams } from './AvatarView.layout';

/** A player's looks, under the names that the server gives them. */
interface Looks extends Pick<AvatarViewParams, 'userId' | 'avatar'> {
  presetAvatar?: number | string;
  frameId?: number | string;
}

export const avatarOf = ({ userId, avatar, presetAvatar, frameId }: Looks): AvatarViewParams => ({
  userId,
  avatar,
  locally: presetAvatar,
  frame: frameId,
});
