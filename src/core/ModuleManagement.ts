import { Config } from './config/Config';
import { icons } from './icons';
import type { PageName } from './Nav';
import { Observer } from './Observer';
import { own } from './records';
import { onMemberChange } from './session';
import { getString, isMember, Variables } from './Variables';

/** A service in the list on the home page. */
export interface Module {
  name: string;
  /** One of `icons`. */
  icon: number;
  /** The page that a tap opens. */
  path: PageName;
  description?: string;
  /** Runs instead of opening the page. */
  callback?: () => void;
}

type Badges = Readonly<Record<string, boolean>>;

/** Members see every service in the list. For others the edition may show some of them elsewhere. */
const isFeatured = (path: string): boolean =>
  !isMember() && (own(Variables.config?.featured ?? {}, path) ?? null) !== null;

const isShown = ({ path }: Module): boolean => Config.moduleEnabled(path) === true && !isFeatured(path);

/** The services of the app: which of them this edition shows, and which have a badge. */
export const ModuleManagement = {
  badgesObserver: new Observer<Badges>({}),

  /** All services in their two groups. Built on each call, because texts and membership can change. */
  allModules(): [Module[], Module[]] {
    const text = getString();
    const tools: Module[] = [
      { name: text.addMedication, path: '/add-medication', icon: icons.pill },
      { name: Variables.config?.chatModuleName ?? '', path: '/medical-aid-support', icon: icons.chats },
    ];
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
    return [tools, services];
  },

  /** Only the services that this edition shows in the list. */
  getModules(): [Module[], Module[]] {
    const [tools, services] = ModuleManagement.allModules();
    return [tools.filter(isShown), services.filter(isShown)];
  },

  updateBadge(route: string, hasNews: boolean): void {
    const { badgesObserver } = ModuleManagement;
    badgesObserver.setValue({ ...badgesObserver.latest, [route]: hasNews });
  },

  hasABadge: (): boolean => ModuleManagement.badgesObserver.latest['/medication-manager'] ?? false,
};

onMemberChange(() => ModuleManagement.badgesObserver.setValue({}));
