import Activity from 'lucide-react-native/icons/activity';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Bed from 'lucide-react-native/icons/bed';
import Brain from 'lucide-react-native/icons/brain';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import ClipboardPlus from 'lucide-react-native/icons/clipboard-plus';
import Droplet from 'lucide-react-native/icons/droplet';
import Droplets from 'lucide-react-native/icons/droplets';
import Flame from 'lucide-react-native/icons/flame';
import Footprints from 'lucide-react-native/icons/footprints';
import Gauge from 'lucide-react-native/icons/gauge';
import Heart from 'lucide-react-native/icons/heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Info from 'lucide-react-native/icons/info';
import Moon from 'lucide-react-native/icons/moon';
import Pill from 'lucide-react-native/icons/pill';
import ScanHeart from 'lucide-react-native/icons/scan-heart';
import Share2 from 'lucide-react-native/icons/share-2';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import Syringe from 'lucide-react-native/icons/syringe';
import TestTubes from 'lucide-react-native/icons/test-tubes';
import Video from 'lucide-react-native/icons/video';
import Watch from 'lucide-react-native/icons/watch';
import Weight from 'lucide-react-native/icons/weight';
import Wind from 'lucide-react-native/icons/wind';
import X from 'lucide-react-native/icons/x';

/** The icons of the health record. No back end refers to them. */
export const AppIcons = {
  arrow: ArrowRight,
  stethoscope: Stethoscope,
  close: X,
  bed: Bed,
  drops: Droplets,
  info: Info,
  activity: Activity,
  heart: Heart,
  steps: Footprints,
  check: Check,
  video: Video,
  tubes: TestTubes,
  scan: ScanHeart,
  brain: Brain,
  up: ChevronUp,
  down: ChevronDown,
  share: Share2,
  pill: Pill,
  moon: Moon,
  wind: Wind,
  gauge: Gauge,
  weight: Weight,
  flame: Flame,
  drop: Droplet,
  clipboard: ClipboardPlus,
  watch: Watch,
  syringe: Syringe,
  pulse: HeartPulse,
  alert: CircleAlert,
};

export type AppIconName = keyof typeof AppIcons;
