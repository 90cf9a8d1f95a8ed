/**
 * Builds a friends picture's resource path from its bare name.
 */
export const friendsPicture = (name: string) => `ui/gui/friends/texture/${name}`;
