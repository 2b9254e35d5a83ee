import { requireOptionalNativeModule } from 'expo';

/** The API of `modules/sending`. */
interface Sending {
  begin(): Promise<void>;
  end(): Promise<void>;
}

const sending = requireOptionalNativeModule<Sending>('Sending');
/** Without extra time the phone still sends for as long as the app runs. */
const ignored = () => {};

/** Lets a request continue for half a minute after the member has switched to another app. */
export async function asBackgroundTask<T>(send: () => Promise<T>): Promise<T> {
  sending?.begin().catch(ignored);
  try {
    return await send();
  } finally {
    sending?.end().catch(ignored);
  }
}
