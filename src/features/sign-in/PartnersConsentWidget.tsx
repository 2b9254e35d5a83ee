import { StyleSheet, View } from 'react-native';
import { Organisation } from '../../clients/product/Organisation';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { boldText, getColor, largeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { Logo } from '../../kit/drawings/Logo';
import { Load } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { Page } from '../../kit/Page';
import { PromptPage } from '../../kit/prompts/PromptPage';
import { Text } from '../../kit/Text';
import { WebViewPage } from '../../kit/web/WebViewPage';

const CONSENT = '/partners' as Asking<boolean>;
const readMore = () => WebViewPage.nav(getString().partners, configuration().partnersUrlReadMore);

/** Asks for consent to share data with the scheme's partners during the registration. */
export function PartnersConsentWidget() {
  return configuration().partnerConsentVersion === 1 ? <Question /> : <PartnerList />;
}

/** Null when the person goes back. */
PartnersConsentWidget.ask = () => Nav.push(CONSENT, <PartnersConsentWidget />);

function Question() {
  const { close } = usePage(CONSENT);
  const text = getString();
  const ways = [
    { title: text.continueText, callback: () => close(true) },
    ...(configuration().canLoginWithoutMemberNumber ? [{ title: text.notAmember, callback: () => close(false) }] : []),
    ...(configuration().partnersUrlReadMore ? [{ title: text.readMore, callback: readMore }] : []),
  ];
  return (
    <PromptPage
      hasBranding
      topWidget={<Logo width={160} color={getColor('PromptPage', 'color1')} />}
      content={{ title: text.connectToPartners, description: text.wePartnerWithHealthServices, items: ways }}
      onTap={(index) => ways[index]?.callback()}
    />
  );
}

/** The partners with a name, without the scheme itself. */
async function partners(): Promise<Organisation[]> {
  const organisations = await Organisation.getOrganisations();
  const own = configuration().scheme?.toLowerCase();
  return organisations.filter(({ name, code }) => name && code?.toLowerCase() !== own);
}

/** The buttons work while the list is still loading. */
const PartnerList = () => (
  <Page flush band={<BrandingWidget />} pinned={<Answers />}>
    <View style={styles.header}>
      <Text heading={1} style={[largeText, boldText, styles.centred]}>
        {getString().connectToPartners}
      </Text>
      <Text style={styles.centred}>{getString().wePartnerWithHealthServices}</Text>
      {configuration().partnersUrlReadMore && <LinkButton label={getString().readMore} onPress={readMore} />}
    </View>
    <View style={styles.partners}>
      <Load from={partners} text={getString().loadingPartners}>
        {(organisations) => (
          <>
            {organisations.map(({ name, logo, organisationId }) => (
              <ListRow key={organisationId ?? name} title={name ?? ''} picture={logo || undefined} />
            ))}
          </>
        )}
      </Load>
    </View>
  </Page>
);

/** The second button: "not a member" where that is allowed, else a plain refusal. */
function Answers() {
  const { close } = usePage(CONSENT);
  const { requireMemberNumber, canLoginWithoutMemberNumber } = configuration();
  const text = getString();
  const refusal = requireMemberNumber ? canLoginWithoutMemberNumber && text.notAmember : text.nope;
  return (
    <>
      <WideButtonPrimarySolid label={text.continueText} onPress={() => close(true)} />
      {refusal && (
        <View style={styles.wayOut}>
          <LinkButton label={refusal} onPress={() => close(false)} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  partners: { flexGrow: 1, minHeight: 150 },
  wayOut: { alignItems: 'center' },
});
