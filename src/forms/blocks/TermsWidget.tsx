import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { SwitchItemWidget } from './SwitchItemWidget';
import { WebDislaimerWidget } from './WebDislaimerWidget';

interface Props {
  /** The key of the terms in the edition's configuration. */
  disclaimer: string;
  /** Without it there is no switch. */
  onChanged?: (hasAgreed: boolean) => void;
}

/** The terms, and a switch to agree to them. */
export const TermsWidget = ({ disclaimer, onChanged }: Props) => (
  <>
    <WebDislaimerWidget
      url={own(configuration().disclaimers, disclaimer) as string | undefined}
      title="Terms and conditions"
    />
    {onChanged && (
      <SwitchItemWidget
        name="termsCondition"
        caption="I agree to the terms and conditions"
        onChanged={({ termsCondition = false }) => onChanged(termsCondition)}
      />
    )}
  </>
);
