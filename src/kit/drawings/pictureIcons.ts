import type { LucideIcon } from 'lucide-react-native';
import Check from 'lucide-react-native/icons/check';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import ClipboardPlus from 'lucide-react-native/icons/clipboard-plus';
import FingerprintPattern from 'lucide-react-native/icons/fingerprint-pattern';
import Gauge from 'lucide-react-native/icons/gauge';
import Globe from 'lucide-react-native/icons/globe';
import HandHeart from 'lucide-react-native/icons/hand-heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Info from 'lucide-react-native/icons/info';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Pill from 'lucide-react-native/icons/pill';
import PillBottle from 'lucide-react-native/icons/pill-bottle';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import ScanHeart from 'lucide-react-native/icons/scan-heart';
import SearchX from 'lucide-react-native/icons/search-x';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Upload from 'lucide-react-native/icons/upload';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import Users from 'lucide-react-native/icons/users';
import Video from 'lucide-react-native/icons/video';
import Watch from 'lucide-react-native/icons/watch';
import Weight from 'lucide-react-native/icons/weight';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';

/** The icons that replace pictures, by the picture's name without folder and extension. */
const icons: Readonly<Record<string, LucideIcon>> = {
  success: Check,
  icon_approved_bg: Check,
  error: X,
  icon_error_bg: X,
  kelo_no_network_no_bg: WifiOff,
  no_data: SearchX,
  question_mark: CircleQuestionMark,
  upload: Upload,
  place: MapPin,
  welcome: HandHeart,
  intro1: ShieldCheck,
  intro2: ReceiptText,
  intro3: Users,
  add_person: UserRoundPlus,
  add_medication: Pill,
  healthscore_history: Gauge,
  zoz_logo: ShoppingBag,

  qve_clinical_results_no_data: ClipboardPlus,
  qve_clinical_results_no_data_unlocked: ClipboardPlus,
  qve_medications_no_data: PillBottle,
  qve_health_screening_no_data: ScanHeart,
  qve_cron_conditions_no_data: HeartPulse,
  qve_consultations_no_data: Stethoscope,
  qve_fitness_device_no_data: Watch,
  qve_fitness_device_no_data_unlocked: Watch,

  login_header: ShieldCheck,
  consent_image: ShieldCheck,
  get_started_header_image: HandHeart,
  fingerprint_banner: FingerprintPattern,
  virtualcare_header: Stethoscope,
  virtualcare_logo: Video,
  find_provider_header: Stethoscope,
  mymeds_header: Pill,
  bmi_header: Weight,

  livechat: MessageCircle,
  facebook: ThumbsUp,
  website: Globe,
};

/** Returns "success" for "assets/images/success.png". */
export const pictureName = (asset: string): string => asset.split('/').at(-1)?.split('.')[0] ?? '';

export const pictureIcon = (asset: string): LucideIcon => icons[pictureName(asset)] ?? Info;
