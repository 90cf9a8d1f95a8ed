/** Where a player's card was opened from. `Crush` hides its add-friend button; the rest choose an analytics event. */
export enum PlayerInfoSource {
  Crush = 'Crush',
  MoreFriends = 'MoreFriends',
  PublicChat = 'PublicChat',
  Gaming = 'Gaming',
  Leadboard = 'Leadboard',
  PrivacyRoomInviteAutoRec = 'PrivacyRoomInviteAutoRec',
  Result = 'Result',
}
