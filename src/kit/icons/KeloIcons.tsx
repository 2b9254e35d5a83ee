import type { LucideProps } from 'lucide-react-native';
import Ambulance from 'lucide-react-native/icons/ambulance';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Bell from 'lucide-react-native/icons/bell';
import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Circle from 'lucide-react-native/icons/circle';
import CircleCheckBig from 'lucide-react-native/icons/circle-check-big';
import CirclePlay from 'lucide-react-native/icons/circle-play';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Cross from 'lucide-react-native/icons/cross';
import FileText from 'lucide-react-native/icons/file-text';
import FingerprintPattern from 'lucide-react-native/icons/fingerprint-pattern';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import HandHeart from 'lucide-react-native/icons/hand-heart';
import Headset from 'lucide-react-native/icons/headset';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import House from 'lucide-react-native/icons/house';
import IdCard from 'lucide-react-native/icons/id-card';
import Info from 'lucide-react-native/icons/info';
import Landmark from 'lucide-react-native/icons/landmark';
import Leaf from 'lucide-react-native/icons/leaf';
import List from 'lucide-react-native/icons/list';
import Mail from 'lucide-react-native/icons/mail';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Pill from 'lucide-react-native/icons/pill';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import SearchX from 'lucide-react-native/icons/search-x';
import Settings2 from 'lucide-react-native/icons/settings-2';
import Share from 'lucide-react-native/icons/share';
import ShieldPlus from 'lucide-react-native/icons/shield-plus';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Upload from 'lucide-react-native/icons/upload';
import Users from 'lucide-react-native/icons/users';
import Video from 'lucide-react-native/icons/video';
import Wallet from 'lucide-react-native/icons/wallet';
import type { ComponentType } from 'react';

const FilledDot = (props: LucideProps) => <Circle {...props} fill={props.color} />;

/** The app's icons by code point: the configuration and the menus name them by these numbers. */
export const KeloIcons: Readonly<Record<number, ComponentType<LucideProps>>> = {
  59392: Cross,
  59393: HandHeart,
  59394: Users,
  59395: MessagesSquare,
  59396: IdCard,
  59397: House,
  59398: CalendarClock,
  59399: HeartPulse,
  59400: Pill,
  59402: MapPin,
  59403: Share,
  59405: FileText,
  59406: MessageCircle,
  59407: CircleUserRound,
  59408: Leaf,
  59409: ShieldPlus,
  59410: List,
  59413: GraduationCap,
  59414: Ambulance,
  59415: Headset,
  59417: ChevronLeft,
  59418: CirclePlay,
  59420: Sparkles,
  59425: Video,
  59428: Video,
  59429: BookOpen,
  59430: Settings2,
  59431: Mail,
  59432: Wallet,
  59433: CirclePlay,
  59434: Landmark,
  59435: SlidersHorizontal,
  59436: CircleCheckBig,
  59441: ReceiptText,
  59442: ClipboardCheck,
  59443: FilledDot,
  59444: ClipboardList,
  59445: Bell,
  59450: ArrowRight,
  59451: Info,
  59452: FingerprintPattern,
  59471: CircleQuestionMark,
  59473: CalendarDays,
  59479: Upload,
  59481: SearchX,
};
