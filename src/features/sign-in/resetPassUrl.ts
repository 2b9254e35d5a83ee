import { query } from '../../core/http/http';
import { configuration } from '../../core/Variables';

/** The address that the identity provider opens at the end. */
export function redirectUrl(): string | null {
  const { ssoDev, devRedirectUrl, prodRedirectUrl } = configuration();
  return ssoDev ? devRedirectUrl : prodRedirectUrl;
}

/** The identity provider's page for choosing a new password. */
export function resetPassUrl(): string {
  const { ssoDev, ssoDevBaseUrl, ssoProdBaseUrl, b2cDevAppId, b2cProdAppId, b2cResetPolicy } = configuration();
  const [base, app] = ssoDev ? [ssoDevBaseUrl, b2cDevAppId] : [ssoProdBaseUrl, b2cProdAppId];
  const redirect = `&nonce=defaultNonce&redirect_uri=${query(redirectUrl() ?? '')}`;
  const answer = '&scope=openid&response_type=id_token&prompt=login';
  return `${base}/oauth2/v2.0/authorize?p=${b2cResetPolicy}&client_id=${app}${redirect}${answer}`;
}
