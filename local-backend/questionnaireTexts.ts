/** The control of a step. */
interface Widget {
  type: string;
  /** Key of the answer. */
  responseKey?: string;
  label?: string;
  options?: string[];
  allowMulipleSelection?: boolean;
  inputType?: string;
  hint?: string;
  initialValue?: string;
  required?: boolean;
  validationText?: string;
  text?: string;
}

type Details = Partial<Widget>;

interface Step {
  title: string;
  content?: string;
  widget: Widget;
  /** Text of the "next" button. */
  button?: string;
  /** The next step. Default: the next one in the list. */
  next?: number;
  /** Next steps by answer. */
  branches?: Record<string, number>;
}

export interface Questionnaire {
  title: string;
  steps: Step[];
  /** Numbers of the steps that submit the answers. */
  submitOn: number[];
}

const choice = (responseKey: string, label: string, options: string[], more: Details = {}): Widget => ({
  type: 'multiple-choice-widget',
  responseKey,
  label,
  options,
  required: true,
  ...more,
});

const several = (responseKey: string, label: string, options: string[], more: Details = {}): Widget =>
  choice(responseKey, label, options, { allowMulipleSelection: true, ...more });

const dropdown = (responseKey: string, label: string, options: string[]): Widget => ({
  type: 'form-dropdown-widget',
  responseKey,
  label,
  options,
  hint: 'Choose one',
  required: true,
  validationText: 'Please choose one.',
});

const words = (responseKey: string, label: string, more: Details = {}): Widget => ({
  type: 'form-textbox-widget',
  responseKey,
  label,
  validationText: 'This field is required.',
  ...more,
});

const figure = (responseKey: string, label: string, hint: string, required = true): Widget =>
  words(responseKey, label, { inputType: 'number', hint, required });

const date = (responseKey: string, label: string): Widget => ({ type: 'form-datepicker-widget', responseKey, label });

const document = (responseKey: string, label: string): Widget => ({
  type: 'form-filepicker-widget',
  responseKey,
  label,
  validationText: 'This document is required.',
});

const read = (text: string): Widget => ({ type: 'long-text-widget', text });

const mood: Questionnaire = {
  title: 'How are you feeling?',
  submitOn: [4, 5, 6],
  steps: [
    {
      title: 'Your mood',
      content: 'Think of the last two weeks.',
      widget: choice('mood', 'How did you feel most of the time?', ['Good', 'Up and down', 'Low']),
      branches: { Good: 5, Low: 2 },
    },
    {
      title: 'What weighs on you',
      content: 'Choose all that fit.',
      widget: several('worries', 'What was on your mind?', ['Work', 'Money', 'Family', 'My health', 'Bad nights']),
      branches: { '[Bad nights]': 3 },
      next: 4,
    },
    {
      title: 'Difficult thoughts',
      content: 'Many people have them. Your answer helps us to help you.',
      widget: choice('difficultThoughts', 'Did you ever think that you would rather not be alive?', ['Yes', 'No']),
      branches: { Yes: 6 },
      next: 4,
    },
    {
      title: 'Your nights',
      widget: dropdown('sleepTrouble', 'What keeps you awake?', [
        'I can’t fall asleep',
        'I wake up often',
        'I wake up too early',
      ]),
    },
    {
      title: 'In your own words',
      content: 'You may leave this empty.',
      widget: words('remarks', 'What would help you most right now?', { hint: 'For example, somebody to talk to' }),
      button: 'Send',
    },
    {
      title: 'Good to hear',
      content: 'What helps you may help others too.',
      widget: several('strengths', 'What does you good?', ['Friends and family', 'Moving', 'Faith', 'Rest', 'My work']),
      button: 'Send',
    },
    {
      title: 'You don’t have to carry this alone',
      widget: read(
        'Please tell somebody you trust today how you feel, and let them stay with you.\n\nIf you might hurt yourself, phone 112 now. It works from any cell phone, also without airtime.\n\nWhen you send your answers, a nurse of the scheme phones you within one working day.',
      ),
      button: 'Send',
    },
  ],
};

const lifestyle: Questionnaire = {
  title: 'Your lifestyle',
  submitOn: [40],
  steps: [
    {
      title: 'Last check-up',
      content: 'Forty short questions, about ten minutes.',
      widget: date('lastCheckUp', 'When did you last see a doctor for a check-up?'),
    },
    {
      title: 'Your work',
      widget: dropdown('work', 'What is a normal working day like?', [
        'Mostly sitting',
        'Mostly standing',
        'On my feet all day',
        'Heavy physical work',
        'I don’t work at the moment',
      ]),
    },
    { title: 'Your height', widget: figure('height', 'How tall are you, in centimetres?', 'For example, 165') },
    { title: 'Your weight', widget: figure('weight', 'What do you weigh, in kilograms?', 'For example, 72') },
    {
      title: 'Your waist',
      content: 'Leave this empty if you have no tape measure at hand.',
      widget: figure('waist', 'What does your waist measure, in centimetres?', 'For example, 84', false),
    },
    {
      title: 'Walking',
      widget: choice('walking', 'On how many days a week do you walk for half an hour or more?', [
        'None',
        '1 or 2',
        '3 or 4',
        '5 or more',
      ]),
    },
    {
      title: 'What you enjoy',
      content: 'Choose all that fit.',
      widget: several('activities', 'How do you like to move?', [
        'Walking',
        'Running',
        'Dancing',
        'Soccer or netball',
        'Swimming',
        'Gym',
        'Gardening',
      ]),
    },
    {
      title: 'Stairs',
      widget: choice('stairs', 'Can you climb three flights of stairs without a rest?', [
        'Yes, easily',
        'Yes, slowly',
        'No',
      ]),
    },
    {
      title: 'Sitting',
      widget: dropdown('sitting', 'How long do you sit on a normal day?', [
        'Less than 4 hours',
        '4 to 8 hours',
        'More than 8 hours',
      ]),
    },
    {
      title: 'What stands in the way',
      content: 'You may leave this empty.',
      widget: several(
        'obstacles',
        'What keeps you from moving more?',
        ['Time', 'Safety', 'Money', 'Pain', 'Tiredness'],
        {
          required: false,
        },
      ),
    },
    {
      title: 'Fruit and vegetables',
      widget: choice('vegetables', 'How many portions do you eat a day? One fits into your hand.', [
        'None',
        '1 or 2',
        '3 or 4',
        '5 or more',
      ]),
    },
    {
      title: 'Breakfast',
      widget: choice('breakfast', 'Do you eat breakfast?', ['Every day', 'On some days', 'Hardly ever']),
    },
    {
      title: 'Take-aways',
      widget: choice('takeAways', 'How often do you eat take-aways?', ['Hardly ever', 'Once a week', 'More often']),
    },
    {
      title: 'Salt',
      widget: choice('salt', 'Do you add salt to your food at the table?', ['Never', 'After tasting', 'Always']),
    },
    {
      title: 'What you drink',
      content: 'Choose all that fit.',
      widget: several('drinks', 'What do you drink on most days?', [
        'Water',
        'Tea or coffee without sugar',
        'Tea or coffee with sugar',
        'Cooldrink',
        'Fruit juice',
      ]),
    },
    {
      title: 'Foods you avoid',
      content: 'You may leave this empty.',
      widget: words('allergies', 'Is there anything that you can’t eat?', { hint: 'For example, peanuts' }),
    },
    {
      title: 'Cooking',
      widget: dropdown('cooking', 'Who cooks at your home?', ['I do', 'Somebody else', 'We take turns', 'Nobody']),
    },
    {
      title: 'Smoking',
      widget: choice('smoking', 'Do you smoke or vape?', ['Never', 'I have stopped', 'Now and then', 'Every day']),
    },
    {
      title: 'How much you smoke',
      content: 'Leave this empty if you don’t smoke.',
      widget: figure('cigarettes', 'How many cigarettes do you smoke a day?', 'For example, 10', false),
    },
    {
      title: 'Smoke around you',
      widget: choice('passiveSmoking', 'Does anybody smoke inside your home or car?', ['Yes', 'No']),
    },
    {
      title: 'Alcohol',
      widget: choice('alcohol', 'On how many days a week do you drink alcohol?', [
        'None',
        '1 or 2',
        '3 or 4',
        '5 or more',
      ]),
    },
    {
      title: 'Many drinks at once',
      widget: choice('manyDrinks', 'How often do you have more than four drinks in one day?', [
        'Never',
        'Once a month or less',
        'More often',
      ]),
    },
    {
      title: 'Hours of sleep',
      widget: dropdown('sleepHours', 'How long do you sleep at night?', [
        'Less than 5 hours',
        '5 or 6 hours',
        '7 or 8 hours',
        'More than 8 hours',
      ]),
    },
    {
      title: 'Rest',
      widget: choice('rested', 'Do you feel rested in the morning?', ['Mostly', 'Sometimes', 'Hardly ever']),
    },
    {
      title: 'What disturbs your sleep',
      content: 'You may leave this empty.',
      widget: several(
        'disturbances',
        'What wakes you, or keeps you awake?',
        ['Noise', 'Worries', 'Pain', 'Children', 'My phone'],
        {
          required: false,
        },
      ),
    },
    {
      title: 'Snoring',
      widget: choice('snoring', 'Has anybody told you that you snore loudly?', ['Yes', 'No', 'I don’t know']),
    },
    {
      title: 'Stress',
      widget: choice('stress', 'How often do you feel that it is all too much?', ['Hardly ever', 'Sometimes', 'Often']),
    },
    {
      title: 'Relaxing',
      content: 'Choose all that fit.',
      widget: several('relaxing', 'What helps you to relax?', [
        'Music',
        'Friends',
        'Faith',
        'Sport',
        'Reading',
        'Sleep',
      ]),
    },
    {
      title: 'Somebody to talk to',
      widget: choice('support', 'Is there somebody with whom you can talk about everything?', ['Yes', 'No']),
    },
    {
      title: 'Your health',
      content: 'You may leave this empty.',
      widget: several(
        'conditions',
        'Has a doctor told you that you have one of these?',
        ['High blood pressure', 'Diabetes', 'High cholesterol', 'Asthma', 'Heart disease'],
        { required: false },
      ),
    },
    {
      title: 'Blood pressure check',
      widget: date('bloodPressureDate', 'When was your blood pressure last measured?'),
    },
    {
      title: 'Blood pressure',
      content: 'Leave this empty if you don’t know it.',
      widget: words('bloodPressure', 'What was the reading?', { hint: 'For example, 120 over 80' }),
    },
    {
      title: 'Your medicine',
      widget: choice('medicine', 'Do you take your medicine as the doctor said?', [
        'I take none',
        'Always',
        'I sometimes forget',
        'I have stopped',
      ]),
    },
    {
      title: 'Your family',
      content: 'Parents, brothers and sisters. You may leave this empty.',
      widget: several(
        'familyHistory',
        'Has anybody in your family had one of these?',
        ['Heart attack', 'Stroke', 'Diabetes', 'Cancer'],
        { required: false },
      ),
    },
    {
      title: 'Test results',
      content: 'Only if you have them at hand.',
      widget: document('testResults', 'Your latest blood test, as a PDF'),
    },
    {
      title: 'Your teeth',
      widget: choice('dentist', 'Have you been to a dentist in the last year?', ['Yes', 'No']),
    },
    {
      title: 'Your eyes',
      widget: choice('eyes', 'Have your eyes been tested in the last two years?', ['Yes', 'No']),
    },
    {
      title: 'What you want to change',
      content: 'Choose all that fit.',
      widget: several('changes', 'Where would you like to begin?', [
        'Move more',
        'Eat better',
        'Sleep better',
        'Stop smoking',
        'Drink less alcohol',
        'Worry less',
      ]),
    },
    {
      title: 'Your goal',
      content: 'Small goals work best. Put this one into your own words.',
      widget: words('goal', 'What will you do this week?', {
        initialValue: 'Walk for half an hour on three days',
        required: true,
      }),
    },
    {
      title: 'Tips by e-mail',
      content: 'Leave this empty if you don’t want any.',
      widget: words('tipsTo', 'Where may we send you a tip each month?', {
        inputType: 'email',
        hint: 'name@example.co.za',
      }),
    },
    {
      title: 'That was the last question',
      widget: read(
        'Send your answers to see what you already do well, and where a small change helps most.\n\nOnly the wellness team of the scheme sees them. They never change what your plan pays.',
      ),
      button: 'Send',
    },
  ],
};

const sleep: Questionnaire = {
  title: 'Your sleep',
  submitOn: [4],
  steps: [
    {
      title: 'Going to bed',
      content: 'Think of a normal night in the last month.',
      widget: dropdown('bedtime', 'When do you go to bed?', ['Before 21:00', '21:00 to 23:00', 'After 23:00']),
    },
    {
      title: 'Falling asleep',
      widget: choice('fallingAsleep', 'How long does it take until you sleep?', [
        'Up to 15 minutes',
        'About half an hour',
        'Longer',
      ]),
    },
    {
      title: 'Waking up',
      widget: choice('wakingUp', 'How often do you wake up at night?', ['Hardly ever', 'Once or twice', 'More often']),
    },
    {
      title: 'Before you sleep',
      content: 'Choose all that fit. You may leave this empty.',
      widget: several(
        'habits',
        'What do you do in the last hour of the day?',
        ['Phone or TV', 'Coffee', 'Alcohol', 'A big meal'],
        {
          required: false,
        },
      ),
    },
    {
      title: 'Your question',
      content: 'You may leave this empty.',
      widget: words('question', 'What would you like to ask about your sleep?'),
      button: 'Get my report',
    },
  ],
};

/** By the ids that the app uses. */
export const questionnaires: Record<string, Questionnaire> = {
  '2022phq9bot': mood,
  lifestylequestionbot: lifestyle,
  sleepcheck: sleep,
};
