import type { LucideProps } from 'lucide-react-native';
import Activity from 'lucide-react-native/icons/activity';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Bed from 'lucide-react-native/icons/bed';
import Brain from 'lucide-react-native/icons/brain';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import ClipboardPlus from 'lucide-react-native/icons/clipboard-plus';
import Droplet from 'lucide-react-native/icons/droplet';
import Droplets from 'lucide-react-native/icons/droplets';
import Flame from 'lucide-react-native/icons/flame';
import Footprints from 'lucide-react-native/icons/footprints';
import Gauge from 'lucide-react-native/icons/gauge';
import Headset from 'lucide-react-native/icons/headset';
import Heart from 'lucide-react-native/icons/heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Info from 'lucide-react-native/icons/info';
import Moon from 'lucide-react-native/icons/moon';
import Pill from 'lucide-react-native/icons/pill';
import Plus from 'lucide-react-native/icons/plus';
import ScanHeart from 'lucide-react-native/icons/scan-heart';
import Search from 'lucide-react-native/icons/search';
import Share2 from 'lucide-react-native/icons/share-2';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import Syringe from 'lucide-react-native/icons/syringe';
import TestTubes from 'lucide-react-native/icons/test-tubes';
import Video from 'lucide-react-native/icons/video';
import Watch from 'lucide-react-native/icons/watch';
import Weight from 'lucide-react-native/icons/weight';
import Wind from 'lucide-react-native/icons/wind';
import X from 'lucide-react-native/icons/x';
import type { ComponentType } from 'react';

/** The health record's icons by code point. Its numbers are not those of `KeloIcons`. */
export const AppIcons: Readonly<Record<number, ComponentType<LucideProps>>> = {
  59392: ChevronRight,
  59393: ArrowRight,
  59394: Stethoscope,
  59395: X,
  59396: Bed,
  59398: Droplets,
  59399: Headset,
  59402: Info,
  59405: Activity,
  59406: Heart,
  59407: Footprints,
  59408: Check,
  59409: Video,
  59411: ChevronLeft,
  59412: TestTubes,
  59413: ScanHeart,
  59414: Brain,
  59419: Plus,
  59422: ChevronUp,
  59423: ChevronDown,
  59424: Search,
  59425: Share2,
  59426: Pill,
  59427: Moon,
  59428: Wind,
  59429: CircleCheck,
  59432: Gauge,
  59433: Weight,
  59434: CalendarDays,
  59435: Flame,
  59436: Droplet,
  59437: ClipboardPlus,
  59438: Watch,
  59439: Syringe,
  59440: HeartPulse,
  59443: CircleAlert,
  59520: CircleX,
};
