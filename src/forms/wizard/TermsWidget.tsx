import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { SwitchItemWidget } from './SwitchItemWidget';
import { WebDislaimerWidget } from './WebDislaimerWidget';

interface Props {
  /** The edition's key of the page that holds the terms. */
  disclaimer: string;
  /** Without it they are only there to be read. */
  onChanged?: (hasAgreed: boolean) => void;
}

/** Terms to read, and the switch that agrees to them. */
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
