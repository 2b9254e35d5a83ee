import { requireOptionalNativeModule } from 'expo';

/** What `modules/traces` offers. */
interface Traces {
  /** Removes what the phone has kept by itself of the sites and pictures that the app has shown. */
  clear(): Promise<void>;
}

/** Null in a browser, where a site's store goes with the page that framed it. */
export const traces = requireOptionalNativeModule<Traces>('Traces');
