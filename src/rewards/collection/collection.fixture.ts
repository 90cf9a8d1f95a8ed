/** Items of the table, and a player who has collected for a while. */
export const [BASIC_DIE, RUBY, SAPPHIRE, GOLDEN, GALAXY, LAVA, WOOD, PHOENIX] = [
  103000, 103001, 103002, 103004, 103005, 103006, 103010, 103014,
] as const;
export const [GOLDEN_PIECE, GALAXY_PIECE, LAVA_PIECE, WOOD_PIECE] = [107001, 107002, 107003, 107007] as const;
export const [SPROUT, ROYAL, MEADOW, JUNGLE, STAR, LION] = [102001, 102006, 104001, 104006, 105001, 105016] as const;
export const LION_PIECE = 109009;

/**
 * A function, so that each sign-in gets an object of its own. `LAVA` is owned and has 3 pieces
 * besides; `WOOD` with 6 pieces and `GOLDEN` with 9 are not owned.
 */
export const collector = () => ({
  diamond: 200,
  props: {
    ...Object.fromEntries([RUBY, LAVA, PHOENIX, SPROUT, ROYAL, MEADOW, STAR].map((id) => [id, 1])),
    [LAVA_PIECE]: 3,
    [WOOD_PIECE]: 6,
    [GOLDEN_PIECE]: 9,
    [LION_PIECE]: 4,
  },
  equipment: { avatar: 106002, frame: ROYAL, dice: RUBY, board: MEADOW, token: STAR },
});
