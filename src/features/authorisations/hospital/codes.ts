interface Code {
  code: string | null;
  description: string | null;
}

/** "K35.8 - Acute appendicitis" */
export const formatCode = ({ code, description }: Code): string => `${code} - ${description}`;

export const INVALID_CODE = 'The code you entered is not valid, please try again or speak to your healthcare provider.';
