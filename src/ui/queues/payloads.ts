/** What the events of this part of the game carry. */
export {};

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    NewPlayerShowNextReward: [];
    PopupSystemFinished: [];
  }
}
