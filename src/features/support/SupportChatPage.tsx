import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config/Config';
import { icons } from '../../core/icons';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { forMember } from '../../core/session';
import { boldText, getColor, italicText, largeText, textStyleColor, xlargeText } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { Card } from '../../kit/cards/Card';
import { HeaderBand } from '../../kit/HeaderBand';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { StatusTag } from '../../kit/StatusTag';
import { Text } from '../../kit/Text';
import { useIsShortScreen } from '../../kit/useIsShortScreen';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { type Task, useTask } from '../../kit/useTask';
import { ConversationPage } from './ConversationPage';
import { openOutside, ROUTE } from './openSupport';
import { Rorezu } from './Rorezu';
import { newsObserver, SupportChat } from './SupportChat';
import { sendEmail } from './sendEmail';

const KEY = 'ComposeMessageWidget';
const MESSENGER = 'messenger';
const GENERAL = 'gen';

/** Whether to go straight on to the last conversation: it has an answer, or without a connection there is nothing else. */
async function leadsBack(chat: SupportChat): Promise<boolean> {
  return (
    newsObserver.latest || ((await forMember(connectivity.isOffline)) && (await chat.getLastDepartment()) !== null)
  );
}

/** Opens the list of departments, or the general one in editions that skip the list. */
async function openDepartments({ run }: Task): Promise<void> {
  const chat = SupportChat.instance;
  if (await leadsBack(chat)) return void ConversationPage.nav(chat);
  const isChosen = configuration().skipDepartmentsInChat && Variables.primaryUser;
  // Rejects only when the member cancels.
  const find = () => run(() => chat.getDepartments(), getString().loadingSupportAgents).catch(() => null);
  const departments = isChosen ? await find() : [];
  if (!departments) return;
  const general = departments.find(({ name }) => name === GENERAL);
  if (!general) return void Nav.push('/medical-aid-support-departments');
  chat.department = general;
  void ConversationPage.nav(chat);
}

/** Opens the edition's chat engine. */
async function medicalAidSupport(task: Task): Promise<void> {
  const { chatEngine } = configuration();
  if (chatEngine === 'quorvel') return openDepartments(task);
  if (openOutside()) return;
  const [, messenger] = chatEngine?.split(MESSENGER) ?? [];
  if (messenger !== undefined) return launchOutsideApp(ROUTE, `https:${messenger}`);
  void ConversationPage.nav(Rorezu.instance);
}

export function SupportChatPage() {
  const task = useTask();
  const text = getString();
  const { chatModuleName, supportEmail } = configuration();
  const hasNews = useObserver(newsObserver);
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <Page
        background={getColor(KEY, 'color5')}
        appBar={<AppBarWidget title={text.support} showHelpButton={false} backgroundColor={getColor(KEY, 'color1')} />}
        band={<Greeting />}
      >
        {Config.moduleEnabled('/medical-aid') && (
          <View style={styles.cards}>
            <Way
              icon={icons.chat}
              title={chatModuleName ?? ''}
              description={text.needHelpWithYourMedicalAid}
              action="START CHAT"
              hasNews={hasNews}
              onPress={() => void medicalAidSupport(task)}
            />
            {supportEmail && (
              <Way
                icon={icons.letter}
                title="Email Support"
                description="Drop us an email"
                action="SEND EMAIL"
                onPress={() => void sendEmail()}
              />
            )}
          </View>
        )}
      </Page>
    </LoadingPage>
  );
}

function Greeting() {
  const { firstName, username } = Variables.primaryUser ?? {};
  const white = textStyleColor(KEY, 'color5');
  // On a low screen the picture would hide the ways to get help.
  const isLow = useIsShortScreen();
  return (
    <HeaderBand background={getColor(KEY, 'color1')} style={!isLow && styles.greeting}>
      {!isLow && <AvatarWidget user={null} size={100} />}
      <Text heading={2} style={[largeText, boldText, white]}>
        Hi {firstName ?? username ?? 'there'}
      </Text>
      <Text style={[xlargeText, white, styles.question]}>{getString().howCanWeHelpYou}</Text>
    </HeaderBand>
  );
}

interface WayProps {
  icon: number;
  title: string;
  description: string;
  action: string;
  hasNews?: boolean;
  onPress: () => void;
}

/** Only the action is a button, not the whole card. */
const Way = ({ icon, title, description, action, hasNews, onPress }: WayProps) => (
  <Card style={styles.card}>
    <KeloIcon code={icon} color={getColor(KEY, 'color1')} size={40} />
    <View style={styles.words}>
      <Text heading={2} style={[xlargeText, boldText, textStyleColor(KEY, 'color7')]}>
        {title}
      </Text>
      <Text style={italicText()}>{description}</Text>
      {hasNews && <StatusTag isPlain kind="info" label="New messages" />}
      <View style={styles.action}>
        <LinkButton label={action} onPress={onPress} />
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  greeting: { minHeight: 250, justifyContent: 'center' },
  question: { textAlign: 'center' },
  cards: { gap: 10 },
  card: { flexDirection: 'row', gap: 15, padding: 20, paddingBottom: 5 },
  words: { flex: 1, gap: 2 },
  action: { alignItems: 'flex-end' },
});
