import { NativeModule, requireOptionalNativeModule } from 'expo';

type Events = { onToken(event: { token: string | null }): void };

/** The API of `modules/huawei`. */
declare class HuaweiModule extends NativeModule<Events> {
  /** Whether the phone has the maker's services, of this version or newer. */
  isAvailable(minVersion: number): Promise<boolean>;
  /** Requests a push token. It arrives as the event "onToken", and so does every later one. */
  requestToken(scope: string): Promise<void>;
  /** Stops push messages until a new token is requested. */
  deleteToken(scope: string): Promise<void>;
}

/** Push messages for phones without Google's services. Null on all other phones. */
export const huawei = requireOptionalNativeModule<HuaweiModule>('Huawei');
