import { button, dimmer, footerY, row } from '../kit';

/** The layer's own mask lies under all its pop-ups; this one also covers those beneath the dialog. */
export const promptDimmer = () => dimmer('Dimmer', 0.35);

/** The two answers, in a panel's footer. A lone one moves to the middle. */
export const answerRow = (panelHeight: number) =>
  row(
    'answers',
    { y: footerY(panelHeight), gap: 32 },
    button('rejectBtn', { tone: 'blue', caption: 'rejectTxt' }),
    button('acceptBtn', { tone: 'green', caption: 'accpetTxt' }),
  );
