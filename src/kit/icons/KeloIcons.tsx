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
import { icons } from '../../core/icons';

const FilledDot = (props: LucideProps) => <Circle {...props} fill={props.color} />;

type Drawings<Code extends number> = Readonly<Record<Code, ComponentType<LucideProps>>>;

/** The icons by their code points. */
export const KeloIcons: Drawings<number> & Drawings<(typeof icons)[keyof typeof icons]> = {
  // Feeds use a second code for these two.
  59425: Video,
  59433: CirclePlay,
  [icons.cross]: Cross,
  [icons.care]: HandHeart,
  [icons.people]: Users,
  [icons.chats]: MessagesSquare,
  [icons.card]: IdCard,
  [icons.home]: House,
  [icons.plans]: CalendarClock,
  [icons.heart]: HeartPulse,
  [icons.pill]: Pill,
  [icons.place]: MapPin,
  [icons.share]: Share,
  [icons.document]: FileText,
  [icons.chat]: MessageCircle,
  [icons.person]: CircleUserRound,
  [icons.leaf]: Leaf,
  [icons.shield]: ShieldPlus,
  [icons.list]: List,
  [icons.learning]: GraduationCap,
  [icons.ambulance]: Ambulance,
  [icons.headset]: Headset,
  [icons.back]: ChevronLeft,
  [icons.play]: CirclePlay,
  [icons.sparkles]: Sparkles,
  [icons.video]: Video,
  [icons.book]: BookOpen,
  [icons.settings]: Settings2,
  [icons.letter]: Mail,
  [icons.wallet]: Wallet,
  [icons.bank]: Landmark,
  [icons.sliders]: SlidersHorizontal,
  [icons.done]: CircleCheckBig,
  [icons.bill]: ReceiptText,
  [icons.clipboard]: ClipboardCheck,
  [icons.dot]: FilledDot,
  [icons.questions]: ClipboardList,
  [icons.bell]: Bell,
  [icons.arrow]: ArrowRight,
  [icons.info]: Info,
  [icons.fingerprint]: FingerprintPattern,
  [icons.help]: CircleQuestionMark,
  [icons.calendar]: CalendarDays,
  [icons.upload]: Upload,
  [icons.nothingFound]: SearchX,
};
