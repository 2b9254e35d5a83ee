import { draw } from './pages.ts';
import { createPdf } from './pdf.ts';
import type { Answers } from './questionnaires.ts';

/** The reply to the answers: a web page, a PDF or a plain text. */
export function outcomeOf(questionnaire: string, answers: Answers) {
  switch (questionnaire) {
    case 'lifestylequestionbot': {
      const data = Buffer.from(lifestyleReport(answers)).toString('base64url');
      return { subtitle: 'Your lifestyle', message: { data, mimeType: 'text/html' } };
    }
    case 'sleepcheck': {
      const data = sleepReport(answers).toString('base64');
      return { subtitle: 'Your sleep', message: { data, mimeType: 'application/pdf', documentName: 'sleep-report' } };
    }
    default: {
      const data = 'We have your answers. You can answer again whenever something changes.';
      return { subtitle: `Thank you, ${answers.firstName}`, message: { data, mimeType: 'text/plain' } };
    }
  }
}

/** `tip` is shown if the member gave this answer, else `praise`. */
const advice = [
  {
    question: 'walking',
    answer: 'None',
    tip: 'Walk for ten minutes after supper. It counts.',
    praise: 'You walk, and your heart likes that.',
  },
  {
    question: 'salt',
    answer: 'Always',
    tip: 'Taste your food before you add salt.',
    praise: 'You go easy on the salt.',
  },
  {
    question: 'smoking',
    answer: 'Every day',
    tip: 'Ask us about the programme that helps you stop smoking.',
    praise: 'You don’t smoke every day, or not at all.',
  },
  {
    question: 'rested',
    answer: 'Hardly ever',
    tip: 'Go to bed half an hour earlier this week.',
    praise: 'You get the rest you need.',
  },
  {
    question: 'dentist',
    answer: 'No',
    tip: 'See a dentist. Your plan pays for a check-up each year.',
    praise: 'You look after your teeth.',
  },
];

function lifestyleReport(answers: Answers): string {
  const needsTip = ({ question, answer }: (typeof advice)[number]) => answers[question] === answer;
  const tips = advice.filter(needsTip).map(({ tip }) => tip);
  const praise = advice.filter((entry) => !needsTip(entry)).map((entry) => entry.praise);
  return draw({
    title: 'Your lifestyle',
    content: `
      ${section('What you do well', praise)}
      ${section('Where a small change helps', tips)}
      <button onclick="App.postMessage('toUrl:/close')">Done</button>
      <style>
        button { width: 100%; min-height: 60px; border: 0; border-radius: 30px; background: #003087; color: #fff; font: inherit; }
      </style>`,
  });
}

function section(title: string, lines: string[]): string {
  return lines.length > 0 ? `<h2>${title}</h2><ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>` : '';
}

/** A single narrow page, so that it is readable on a phone. */
export function sleepReport({ firstName, bedtime, fallingAsleep, wakingUp, habits }: Answers): Buffer {
  const answers = [
    `When you go to bed: ${bedtime}`,
    `Until you sleep: ${fallingAsleep}`,
    `Waking up at night: ${wakingUp}`,
    `In the last hour of the day: ${Array.isArray(habits) ? habits.join(', ') : 'nothing special'}`,
  ];
  const tips = [
    'Get up at the same time every day, also on weekends.',
    'Put your phone away an hour before you go to bed.',
    'Drink your last cup of coffee at lunch.',
    'See your doctor if you sleep badly for a month.',
  ];
  const lines = (texts: string[], top: number) =>
    texts.map((text, index) => ({ text, x: 30, y: top - index * 28, size: 14 }));
  return createPdf({ width: 420, height: 594 }, [
    { text: 'Your sleep', x: 30, y: 530, size: 30 },
    ...lines([`For ${firstName}`], 500),
    ...lines(answers, 450),
    { text: 'What helps most people', x: 30, y: 310, size: 14 },
    ...lines(tips, 282),
  ]);
}
