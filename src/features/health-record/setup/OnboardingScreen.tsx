import type { ReactElement } from 'react';
import { colour, hugeText, xlargeText } from '../../../core/style';
import { Introduction } from '../../../kit/Introduction';
import { MarkedText } from '../MarkedText';
import { remember } from '../WrapperScreenState';

const pages = [
  [
    'Welcome to *your PHR!*',
    'Take control of your health with your *PHR!* Track, monitor and manage all your health data in one place. *Welcome to better health!*',
  ],
  [
    'Sharing your *PHR* is *quick and easy!*',
    "Simply tap the 'Share' icon to share your full *PHR* with your *healthcare provider.* Take control of your health journey today!",
  ],
  [
    'Your *Health Summary*',
    'Understand your *health and wellness* like never before with your Health Summary. Get a personalised snapshot of your *overall health.*',
  ],
  [
    'Link your *fitness device*',
    'Take control of your health with *your PHR!* Track, monitor and manage *all your health* data in one place. Welcome to better health!',
  ],
  [
    'Self-capture your *health information*',
    'Manually add the *health data* needed for your health information to reflect and take control of *your health.*',
  ],
  [
    'Filter with *ease!*',
    "No more scrolling through endless records. *Easily find what you need with our filtering options!* Filter your records by date range to quickly locate the information you're looking for.",
  ],
] as const;

interface Props {
  appBar: ReactElement;
  onDone: () => void;
}

export function OnboardingScreen({ appBar, onDone }: Props) {
  const blue = { color: colour('main') };
  return (
    <Introduction
      appBar={appBar}
      lastLabel="Got it!"
      onDone={() => void remember('onboardingSeen').then(onDone)}
      pages={pages.map(([title, text]) => ({
        title: <MarkedText style={[hugeText, blue]} text={title} />,
        text: <MarkedText style={[xlargeText, { color: colour('hint') }]} marked={blue} text={text} />,
      }))}
    />
  );
}
