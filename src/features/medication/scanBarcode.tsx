import { logData } from '../../core/log/usageLog';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { Permissions } from '../../core/Permissions';
import { environment } from '../../core/platform/environment';
import { Scanner } from '../../core/platform/scanner';
import { withoutBlanks } from '../../core/utils';
import { configuration, getString } from '../../core/Variables';
import { showTextDialog } from '../../forms/pickers/showTextDialog';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';

const BARCODE = '/scan' as Asking<string>;
const trialBarcodes = ['6004405007620', '6004405003271', '6009024003862'] as const;

async function mayUseCamera(): Promise<boolean> {
  if (await Permissions.checkCameraPermission()) return true;
  const { camera, allow, nope } = getString();
  const reason = `${configuration().appName} needs access to your camera to scan medicine`;
  const answer = await AlertPage.show(camera, reason, [allow, nope]);
  return answer === 0 && (await Permissions.requestCameraPermission()) === true;
}

function ScanPage({ scanner: Camera }: { scanner: NonNullable<typeof Scanner> }) {
  const { close } = usePage(BARCODE);
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={getString().scan} />}>
      <Camera onScanned={close} onFailed={() => close()} />
    </Page>
  );
}

async function typeBarcode(): Promise<string | null> {
  const { addMedication: title, medicationBarcode: label, ok: buttonText } = getString();
  const typed = await showTextDialog({
    title,
    label,
    hint: 'The number under the bars',
    inputType: 'number',
    buttonText,
  });
  return typed && withoutBlanks(typed);
}

/** The scanned or typed barcode; null if the member cancels. */
export async function scanBarcode(): Promise<string | 'refused' | null> {
  if (environment.simulatedBarcode) return trialBarcodes[Math.floor(Math.random() * trialBarcodes.length)] ?? null;
  if (!(await mayUseCamera())) return 'refused';
  const barcode = await (Scanner ? Nav.push(BARCODE, <ScanPage scanner={Scanner} />) : typeBarcode());
  if (barcode) void logData('/add-medication', 'scan medicine');
  return barcode || null;
}
