import { Config } from './config/Config';
import { Observer } from './Observer';
import { own } from './records';
import { onMemberChange } from './session';
import { getString, isMember, Variables } from './Variables';

/** One service of the app, as the home lists it. */
export interface Module {
  name: string;
  /** Code point in the icon table `KeloIcons`. */
  icon: number;
  /** The route that a tap opens. */
  path: string;
  description?: string;
  /** Runs in place of opening the route. */
  callback?: () => void;
}

type Badges = Readonly<Record<string, boolean>>;

/** Members see every service in the list; for others the edition may feature some elsewhere. */
const isFeatured = (path: string): boolean =>
  !isMember() && (own(Variables.config?.featured ?? {}, path) ?? null) !== null;

const isShown = ({ path }: Module): boolean => Config.moduleEnabled(path) === true && !isFeatured(path);

/** The services of the app, which of them this edition shows, and which have news. */
export const ModuleManagement = {
  badgesObserver: new Observer<Badges>({}),

  /** The whole catalogue in its two groups; wording and membership are those of this moment. */
  allModules(): [Module[], Module[]] {
    const text = getString();
    const tools: Module[] = [
      { name: text.addMedication, path: '/add-medication', icon: 0xe808 },
      { name: Variables.config?.chatModuleName ?? '', path: '/medical-aid-support', icon: 0xe803 },
    ];
    const medicalAid: Module = {
      name: text.medicalAid,
      path: '/medical-aid',
      description: 'Manage your medical aid',
      icon: 0xe811,
    };
    const services: Module[] = [
      { name: text.emergency, path: '/emergency', description: 'In case of emergency', icon: 0xe816 },
      { name: text.getStarted, path: '/get-started', description: "See what's new", icon: 0xe81c },
      { name: text.videoCallADoctor, path: '/virtual-care', icon: 0xe824 },
      { name: text.myMeds, path: '/medication-manager', description: 'Scan your meds and set reminders', icon: 0xe808 },
      {
        name: text.carescout,
        path: '/carescoutbot',
        description: 'Video call a provider, make booking appointments...',
        icon: 0xe80a,
      },
      ...(isMember() ? [medicalAid] : []),
      {
        name: text.questionnaire,
        path: '/questionnaire',
        description: 'Complete medical aid questionnaires',
        icon: 0xe834,
      },
      {
        name: text.learning,
        path: '/learning',
        description: 'Educate yourself about how to manage your health',
        icon: 0xe815,
      },
      { name: text.friendsFamily, path: '/users', description: 'Manage your community', icon: 0xe802 },
      { name: text.vivra, path: '/vivra', description: text.vivraDescription, icon: 0xe810 },
      { name: text.comingSoon, path: '/coming-soon', description: "What's coming soon?", icon: 0xe806 },
    ];
    return [tools, services];
  },

  /** The modules that the edition switches on and does not feature elsewhere. */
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
