/** What the events of this part of the game carry. */
export {};

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    DiceGameResult: [];
    GoldRushAlmsUpdate: [data: { receiveTimes: number; totalReceiveTimes?: number }];
  }
}
