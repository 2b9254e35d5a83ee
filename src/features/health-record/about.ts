/** Info texts that the dashboard and the details pages share. */
export const about = {
  summary: {
    icon: 'heart',
    title: 'My Health Summary',
    text: 'Your Health Summary is a measure of your overall health and wellbeing, based on the most recent data available. It’s designed to help you better understand your health status and underlying risk factors. The Health Summary is not a diagnosis or treatment tool. Always consult a healthcare provider if you have any concerns about your health.',
  },
  medication: {
    icon: 'pill',
    title: 'My Medication History',
    text: 'Access your medication history anytime, anywhere.',
  },
} as const;
