import { callTo, SUPPORT } from './emergency.ts';

export interface Page {
  title: string;
  /** HTML below the title. */
  content: string;
  /** The app shows the title in its app bar, so the page hides it. */
  isTitled?: boolean;
}

/** Contents of the web pages, by the last part of their address. */
export const pageTexts: Record<string, Page> = {
  'terms-summary': {
    title: 'The terms in short',
    content: `
      <ul>
        <li>The app is free for members of the scheme and their dependants.</li>
        <li>Your health information stays between you, the scheme and the people who treat you.</li>
        <li>We use your details to run your cover. We never sell them.</li>
        <li>Keep your password to yourself. Call us at once if somebody else may know it.</li>
        <li>The app doesn’t replace a doctor. In an emergency, phone for an ambulance.</li>
      </ul>
      <p><a href="terms">Read the complete terms</a></p>`,
  },
  terms: {
    title: 'Terms and conditions',
    content: `
      <h2>1. Who may use the app</h2>
      <p>You may use the app if you belong to the scheme and are at least 18 years old. A parent or guardian looks after the cover of a child.</p>
      <h2>2. Your account</h2>
      <p>Your account is yours alone. Choose a password that you use nowhere else, and sign out on a phone that you share.</p>
      <h2>3. What the app shows</h2>
      <p>Benefits, claims and authorisations come from the scheme’s own records. If the app and the scheme’s rules differ, the rules count.</p>
      <h2>4. Your health</h2>
      <p>Articles and questionnaires give general advice. They can’t know your whole story, so talk to your doctor before you change a treatment.</p>
      <h2>5. Ending</h2>
      <p>You can stop using the app at any time. Your cover stays as it is.</p>
      <p><a href="privacy">How we look after your information</a></p>`,
  },
  privacy: {
    title: 'How we look after your information',
    content: `
      <p>South African law gives you a say in what happens with your personal information. This is what we do with it.</p>
      <h2>What we keep</h2>
      <p>Your name, contact details, identity number and cover, and what you save in the app.</p>
      <h2>Who sees it</h2>
      <p>The people at the scheme who deal with your requests, and the doctors and hospitals that you choose.</p>
      <h2>Your rights</h2>
      <p>You may ask what we know about you, have it put right, or withdraw a consent. Your consents are in your profile.</p>`,
  },
  'get-started': {
    title: 'Get started',
    isTitled: true,
    content: `
      <ol>
        <li><strong>Have your card with you.</strong> It is in the app, for the doctor’s rooms and for the hospital.</li>
        <li><strong>See what your plan still pays</strong> before you book: your benefits show what is left this year.</li>
        <li><strong>Send an account</strong> by taking a photo of it. We tell you when it is paid.</li>
        <li><strong>Save a number for emergencies,</strong> so that help knows whom to phone.</li>
      </ol>
      <p><a href="tutorials">Find your way in the app</a></p>`,
  },
  registration: {
    title: 'Create your account',
    content: `
      <p>You need your member number and the phone number that the scheme has for you.</p>
      <p>This is the sample scheme, and its members have their accounts already. Go back to the app and sign in as the member named on the sign-in page.</p>`,
  },
  'reset-password': {
    title: 'Choose a new password',
    content: `
      <p>We send a link to the e-mail address that the scheme has for you. It works for one hour.</p>
      <p>This is the sample scheme, so the password stays as it is. You find it on the sign-in page of the app.</p>`,
  },
  'coming-soon': {
    title: 'Coming soon',
    isTitled: true,
    content: `
      <p>What we are working on for you:</p>
      <ul>
        <li>A reminder when it is time for a check-up.</li>
        <li>The app in isiZulu, Sesotho and Afrikaans.</li>
        <li>Your membership card on your watch.</li>
      </ul>
      <p>Is there something you miss? <a href="support">Tell us</a></p>`,
  },
  tutorials: {
    title: 'Find your way in the app',
    content: `
      <h2>Show your membership card</h2>
      <p>Open “Medical aid”, then your membership card. You can share it with your doctor’s rooms from there.</p>
      <h2>Send a claim</h2>
      <p>Take a photo of the account, with all four corners in the picture. We tell you when it is paid.</p>
      <h2>Remember your medicine</h2>
      <p>Open “My meds” and add what you take. The app reminds you at the times you choose.</p>`,
  },
  'learning-centre': {
    title: 'Learning centre',
    isTitled: true,
    content: `
      <p>Short reads that help you stay well and get more from your plan.</p>
      <ul>
        <li><a href="blood-pressure">Know your blood pressure</a></li>
        <li><a href="body-mass-index">What your body mass index says</a></li>
        <li><a href="telemedicine">See a doctor from home</a></li>
      </ul>`,
  },
  'blood-pressure': {
    title: 'Know your blood pressure',
    content: `
      <p>High blood pressure seldom hurts, so many people don’t know that they have it. A check takes two minutes.</p>
      <h2>What the numbers mean</h2>
      <p>A reading around 120 over 80 is healthy for most adults. If yours is above 140 over 90 more than once, see your doctor.</p>
      <h2>What you can do</h2>
      <ul>
        <li>Walk for half an hour on most days.</li>
        <li>Use less salt, also in stock and sauces.</li>
        <li>Take your tablets every day, also when you feel well.</li>
      </ul>
      <p><a href="learning-centre">Back to the learning centre</a></p>`,
  },
  'body-mass-index': {
    title: 'What your body mass index says',
    content: `
      <p>The index compares your weight with your height. For most adults, 18.5 to 25 is healthy.</p>
      <p>It says nothing about muscle, age or pregnancy. Your waist, your blood pressure and how you feel count too, so talk to your doctor about all of them.</p>`,
  },
  telemedicine: {
    title: 'See a doctor from home',
    content: `
      <p>A video call is enough for many things: a cough, a rash, a repeat script, or a question about a result.</p>
      <p>Sit where it is light and quiet, and keep your medicine at hand. For chest pain, trouble breathing or heavy bleeding, phone for an ambulance instead.</p>`,
  },
  'health-data': {
    title: 'Connect your health data',
    content: `
      <p>Your phone may count your steps and know your weight. If you share these with the app, your health score stays up to date by itself.</p>
      <p>You choose what to share, and you can stop at any time in your phone’s settings.</p>`,
  },
  'add-medication': {
    title: 'Add your medicine',
    content: '<p>Scan the barcode on the box, or type the name. Then choose the times at which you take it.</p>',
  },
  partners: {
    title: 'Our partners',
    content:
      '<p>Our partners offer members more care, often at a lower price. We share your details with a partner only after you agree.</p>',
  },
  support: {
    title: 'We are here to help',
    content: `
      <p>Call <a href="${callTo(SUPPORT)}">${SUPPORT}</a> on weekdays from 8 to 5.</p>
      <p>Or write to <a href="mailto:support@kelo.example">support@kelo.example</a>. We answer within one working day.</p>
      <p>Have your member number ready. We never ask for your password.</p>`,
  },
  emergency: {
    title: 'In an emergency',
    content: `
      <p>Phone for an ambulance first: <a href="tel:112">112</a> works from any cell phone, also without airtime.</p>
      <p>Say where you are, what happened and how many people need help. Stay on the line.</p>`,
  },
  'find-a-provider': {
    title: 'Find a doctor or hospital',
    content:
      '<p>Providers in the network charge what your plan pays, so you don’t pay in. Ask the rooms whether they take your plan before you go.</p>',
  },
  'get-the-app': {
    title: 'Get the Kelo app',
    content: '<p>Find “Kelo” in your phone’s app store. The app is free for members of the scheme.</p>',
  },
  website: {
    title: 'Kelo',
    content: `
      <p>Your cover, close at hand.</p>
      <ul>
        <li><a href="get-started">Get started</a></li>
        <li><a href="learning-centre">Learning centre</a></li>
        <li><a href="support">Support</a></li>
      </ul>`,
  },
  'claim-terms': {
    title: 'Before you send a claim',
    content: `
      <ul>
        <li>Send it within four months of the treatment.</li>
        <li>The account must show the practice number, the treatment date and each item’s code.</li>
        <li>Add the receipt if you have paid already.</li>
      </ul>`,
  },
  'disclaimer-claim': {
    title: 'Your claim',
    content:
      '<p><strong>You need the account as a PDF.</strong> We pay a claim from the benefits of your plan. What they don’t cover stays for you to pay. Please send only accounts of people on your membership.</p>',
  },
  'disclaimer-add-dependant': {
    title: 'Adding a dependant',
    content:
      '<p>Your contribution goes up from the month in which the new cover starts. Some conditions may have a waiting period, and we tell you about it before you accept.</p>',
  },
  'disclaimer-remove-dependant': {
    title: 'Removing a dependant',
    content:
      '<p>The cover ends on the last day of the month that you choose. Treatment after that day isn’t paid, also when it was approved before.</p>',
  },
  'disclaimer-banking-details': {
    title: 'Your bank account',
    content:
      '<p>The account must be in your own name. We check it with the bank, and we may phone you before we use it for the first time.</p>',
  },
  'disclaimer-hospital-authorisation': {
    title: 'Before you go to hospital',
    content:
      '<p>Ask for approval at least two days before you are admitted. In an emergency, let us know on the first working day after it. An approval doesn’t promise that every account is paid in full.</p>',
  },
  'disclaimer-chronic-authorisation': {
    title: 'Medicine for a long-term condition',
    content:
      '<p>Your doctor confirms the condition and the medicine. We answer within five working days. Until then, your day-to-day benefits pay.</p>',
  },
  'disclaimer-chronic-medicine': {
    title: 'Your approved medicine',
    content:
      '<p>The list shows what your plan pays for each month. Don’t change or stop a medicine without talking to your doctor.</p>',
  },
  'disclaimer-travel-insurance': {
    title: 'Cover while you travel',
    content:
      '<p>The cover is for sudden illness and injury outside South Africa, for trips of up to 90 days. It doesn’t pay for treatment that you planned before you left.</p>',
  },
  // The app can't read the address of an embedded page, so the page posts it.
  'dead-end': {
    title: 'All done',
    content: `
      <p>You can go back to the app now.</p>
      <script>parent.postMessage(location.href, '*')</script>`,
  },
  store: {
    title: 'Zoz store',
    content: `
      <p>Welcome. As a member you pay these prices:</p>
      <ul>
        <li>Blood pressure monitor, R 449</li>
        <li>First-aid kit for the car, R 189</li>
        <li>Running shoes, R 899</li>
        <li>Vitamin C, 60 tablets, R 75</li>
      </ul>`,
  },
};
