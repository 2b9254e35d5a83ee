import { requireOptionalNativeModule } from 'expo';

/** The API of `modules/privacy`. */
interface Privacy {
  /** Removes what the phone has stored by itself about the sites and pictures that the app has shown. */
  clear(): Promise<void>;
}

/** Null in a browser, where a site's storage is deleted with the page that framed it. */
export const privacy = requireOptionalNativeModule<Privacy>('AppPrivacy');
