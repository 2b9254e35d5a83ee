interface Code {
  code: string | null;
  description: string | null;
}

/** "K35.8 - Acute appendicitis" */
export const formatCode = ({ code, description }: Code): string => `${code} - ${description}`;

export const codeQuestion = {
  label: 'Enter your code below',
  buttonText: 'Check code',
  notFound: 'The code you entered is not valid, please try again or speak to your healthcare provider.',
};
