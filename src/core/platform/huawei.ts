import { NativeModule, requireOptionalNativeModule } from 'expo';

type Events = { onToken(event: { token: string | null }): void };

/** What `modules/huawei` offers. */
declare class HuaweiModule extends NativeModule<Events> {
  /** Whether the phone has the maker's services, of this version or newer. */
  isAvailable(minVersion: number): Promise<boolean>;
  /** Has the push service make a token; it comes as the event "onToken", and so does every later one. */
  requestToken(scope: string): Promise<void>;
  /** From then on no message reaches the phone, until a token is asked for anew. */
  deleteToken(scope: string): Promise<void>;
}

/** The services of phones that have none of Google's. Null on every other system. */
export const huawei = requireOptionalNativeModule<HuaweiModule>('Huawei');
