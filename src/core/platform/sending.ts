import { requireOptionalNativeModule } from 'expo';

/** What `modules/sending` offers. */
interface Sending {
  begin(): Promise<void>;
  end(): Promise<void>;
}

const sending = requireOptionalNativeModule<Sending>('Sending');
/** A phone that gives no time still sends for as long as it lets the app run. */
const ignored = () => {};

/** Has the phone let a request go on for half a minute when the member looks at another app. */
export async function inBackgroundToo<T>(send: () => Promise<T>): Promise<T> {
  sending?.begin().catch(ignored);
  try {
    return await send();
  } finally {
    sending?.end().catch(ignored);
  }
}
