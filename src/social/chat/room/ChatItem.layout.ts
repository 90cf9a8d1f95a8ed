/*
 * Builds the node tree of one chat row: a vertical stack of a time pill, the sender's block and an
 * empty holder that receives the message body. The component class is a parameter, so one tree can
 * serve row classes with different measures. The links bind nodes to the component's fields by
 * name, so a node can't be renamed here without its link.
 */
import { type ComponentClass, Label, Layout, links, Sprite } from '@/engine';
import { COLORS, column, group, label, link, picture, prefab, row, use, well } from '@/ui/kit';
import { VIP_PICTURE } from '../chatArt';
import type { ChatItemComponent } from './ChatItemComponent';

/**
 * Shared by the placeholder picture and the holder of the real avatar, so that either appears in
 * the same place. At 0.85 the picture of 100 is drawn 85 high, more than the block's 52.
 */
const AVATAR = { y: -50, scale: 0.85 };

/** The avatar reaches down beside the body, so the sender's block is only as high as the name. */
export const chatItem = (type: ComponentClass<ChatItemComponent>) =>
  prefab(
    'ChatItem',
    {
      anchor_y: 1,
      with: [
        use(Layout, { type: 'vertical', resize: 'container', paddingTop: 8, paddingBottom: 8 }),
        use(type, {
          Layout: link('ChatItem', Layout),
          SubParentLayout: link('SubParent', Layout),
          UserInfoLayout: link('UserInfoLayout', Layout),
          RankIcon: link('RankIcon', Sprite),
          ...links(['Time', 'UserName'], Label),
          ...links(['SubParent', 'TimeGoup', 'UserInfoGroup', 'UserIconN', 'UserIcon', 'VipIcon']),
        }),
      ],
    },
    group(
      'TimeGoup',
      { h: 48 },
      well(
        'Pill',
        { y: 4, h: 34, radius: 16, with: [use(Layout, { resize: 'container', padding: 16 })] },
        label('Time', { size: 21, color: COLORS.mist }),
      ),
    ),
    group(
      'UserInfoGroup',
      { h: 52, anchor_y: 1 },
      picture('UserIconN', { ...AVATAR, src: 'ui/gui/common/texture/avatarTEST', size: 100, round: true }),
      group('UserIcon', AVATAR),
      row(
        'UserInfoLayout',
        { y: -30, h: 36, gap: 6 },
        label('UserName', { size: 24, color: COLORS.cream }),
        picture('VipIcon', { src: VIP_PICTURE, size: 32 }),
        picture('RankIcon', { size: 34 }),
      ),
    ),
    column('SubParent', {}),
  );
