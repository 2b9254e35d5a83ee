import { Config } from '../../core/config/Config';
import { icons } from '../../core/icons';
import type { PageName } from '../../core/Nav';
import { own } from '../../core/records';
import { getString, isMember, Variables } from '../../core/Variables';

/** A service in the list on the home page. */
interface Module {
  name: string;
  /** One of `icons`. */
  icon: number;
  /** The page that a tap opens. */
  path: PageName;
  description?: string;
}

/** Members see every service in the list. For others the edition may show some of them elsewhere. */
const isFeatured = (path: string): boolean =>
  !isMember() && (own(Variables.config?.featured ?? {}, path) ?? null) !== null;

const isShown = ({ path }: Module): boolean => Config.moduleEnabled(path) && !isFeatured(path);

/** The services that this edition shows in the list. Built on each call, because texts and membership can change. */
export function getModules(): Module[] {
  const text = getString();
  const medicalAid: Module = {
    name: text.medicalAid,
    path: '/medical-aid',
    description: 'Manage your medical aid',
    icon: icons.shield,
  };
  const services: Module[] = [
    { name: text.emergency, path: '/emergency', description: 'In case of emergency', icon: icons.ambulance },
    { name: text.getStarted, path: '/get-started', description: "See what's new", icon: icons.sparkles },
    { name: text.videoCallADoctor, path: '/virtual-care', icon: icons.video },
    {
      name: text.myMeds,
      path: '/medication-manager',
      description: 'Scan your meds and set reminders',
      icon: icons.pill,
    },
    {
      name: text.carescout,
      path: '/carescoutbot',
      description: 'Video call a provider, make booking appointments...',
      icon: icons.place,
    },
    ...(isMember() ? [medicalAid] : []),
    {
      name: text.questionnaire,
      path: '/questionnaire',
      description: 'Complete medical aid questionnaires',
      icon: icons.questions,
    },
    {
      name: text.learning,
      path: '/learning',
      description: 'Educate yourself about how to manage your health',
      icon: icons.learning,
    },
    { name: text.friendsFamily, path: '/users', description: 'Manage your community', icon: icons.people },
    { name: text.vivra, path: '/vivra', description: text.vivraDescription, icon: icons.leaf },
    { name: text.comingSoon, path: '/coming-soon', description: "What's coming soon?", icon: icons.plans },
  ];
  return services.filter(isShown);
}
