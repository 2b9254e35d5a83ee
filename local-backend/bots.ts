import { draw } from './pages.ts';
import { html, notFound, open, type Route } from './router.ts';

interface Bot {
  title: string;
  questions: { key: string; text: string; answers: string[] }[];
  /** The buttons after the last question, and the messages that each sends. "{answers}" stands for all answers. */
  ways: Record<string, string[]>;
}

const stars = ['5 Very good', '4 Good', '3 Fair', '2 Poor', '1 Very poor'];

const bots: Record<string, Bot> = {
  carescout: {
    title: 'Find care',
    questions: [
      {
        key: 'need',
        text: 'What are you looking for?',
        answers: ['A doctor', 'A dentist', 'A pharmacy', 'A hospital'],
      },
    ],
    ways: {
      'Show me who is near': ['action:?path=provider'],
      'How to see a doctor from home': ['action:?toUrl=/product/pages/telemedicine&toTitle=See a doctor from home'],
    },
  },
  'after-consultation': {
    title: 'Your video call',
    questions: [
      { key: 'result', text: 'Did the doctor help you?', answers: ['Yes', 'Partly', 'No'] },
      { key: 'rating', text: 'How was the call?', answers: stars },
    ],
    ways: { Send: ['data:{answers}'] },
  },
  'after-appointment': {
    title: 'Your appointment',
    questions: [
      { key: 'result', text: 'Did you see the doctor?', answers: ['Yes', 'No'] },
      { key: 'rating', text: 'How was it?', answers: stars },
    ],
    ways: {
      Send: ['action:?data={answers}&next=virtualcare-home'],
      'Choose another provider': ['action:?next=select-another-provider'],
    },
  },
  'after-medicine': {
    title: 'Your medicine',
    questions: [{ key: 'rating', text: 'You have finished your medicine. How do you feel?', answers: stars }],
    ways: { Send: ['action:?data={answers}', 'data:{answers}'] },
  },
  sleep: {
    title: 'Your sleep',
    questions: [
      { key: 'bedtime', text: 'When do you go to bed?', answers: ['Before ten', 'Between ten and twelve', 'Later'] },
      { key: 'fallingAsleep', text: 'How long until you sleep?', answers: ['A few minutes', 'Half an hour', 'Longer'] },
      { key: 'wakingUp', text: 'Do you wake up at night?', answers: ['Never', 'Once', 'Often'] },
    ],
    ways: { Send: ['data:{answers}'] },
  },
  back: {
    title: 'Your back',
    questions: [
      { key: 'pain', text: 'Does your back hurt?', answers: ['Never', 'Sometimes', 'Every day'] },
      { key: 'lifting', text: 'Do you lift heavy things at work?', answers: ['Yes', 'No'] },
    ],
    ways: { Send: ['data:{answers}'] },
  },
};

/** The chat bots' pages. They send messages to the app that embeds them. */
export const botRoutes: Route[] = [
  open('GET', '/:name', ({ params }) => {
    const bot = Object.hasOwn(bots, params.name ?? '') ? bots[params.name ?? ''] : undefined;
    return bot ? html(draw({ title: bot.title, content: talk(bot) })) : notFound;
  }),
];

const talk = (bot: Bot): string => `
      <div id="talk" role="log"></div>
      <div id="choices"></div>
      <style>${STYLE}</style>
      <script>
        const { questions, ways } = ${JSON.stringify(bot)};
        ${SCRIPT}
      </script>`;

const STYLE = `
        #talk p { width: fit-content; max-width: 75%; margin: 0.5rem 0; padding: 0.75rem 1rem; border-radius: 14px; color: #fff; }
        .bot { background: #1d56b4; border-bottom-left-radius: 4px; }
        #talk .member { margin-left: auto; background: #0a6b5e; border-bottom-right-radius: 4px; }
        #choices { display: grid; gap: 0.6rem; margin-top: 1.5rem; }
        button { min-height: 52px; border: 2px solid #003087; border-radius: 26px; background: #fff; color: #003087; font: inherit; font-weight: 600; }
        button:focus-visible { outline: 3px solid #003087; outline-offset: 3px; }
      `;

const SCRIPT = `
        // On a phone the web view provides App. In a browser the page posts to its parent. The app put a secret behind
        // "#", by which it recognises the page.
        const channel = 'App' + location.hash;
        window.App = window.App || { postMessage: (text) => parent.postMessage({ channel, data: String(text) }, '*') };
        const answers = [];
        const encoded = () => btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(answers))));

        function say(speaker, text) {
          const line = Object.assign(document.createElement('p'), { className: speaker, textContent: text });
          document.getElementById('talk').append(line);
        }

        function offer(labels, choose) {
          const buttons = labels.map((label) =>
            Object.assign(document.createElement('button'), { textContent: label, onclick: () => choose(label) }),
          );
          document.getElementById('choices').replaceChildren(...buttons);
        }

        function ask([question, ...rest]) {
          if (!question) return sayGoodbye();
          say('bot', question.text);
          offer(question.answers, (value) => {
            say('member', value);
            answers.push({ key: question.key, value });
            App.postMessage('response:' + encoded());
            ask(rest);
          });
        }

        function sayGoodbye() {
          say('bot', 'Thank you. What would you like to do now?');
          offer(Object.keys(ways), (label) => {
            for (const message of ways[label]) {
              const all = message.startsWith('action:') ? encodeURIComponent(encoded()) : encoded();
              App.postMessage(message.replace('{answers}', all));
            }
            if (!ways[label].some((message) => message.startsWith('data:'))) return;
            say('member', label);
            say('bot', 'One moment, please.');
            offer([]);
          });
        }

        const name = new URLSearchParams(location.search).get('firstName');
        say('bot', name ? 'Hello ' + name : 'Hello');
        ask(questions);
      `;
