/** What the app tells the user, by the place that says it. */
export const MESSAGES = {
  EmailVerificationModal: {
    emailSent: 'An email verification link has been sent to your inbox!',
  },
  ActionPlan: {
    notAvailableCountry:
      'Oops, this item is not yet available in your country. Stay tuned with us to see all of our new product launches soon :)',
  },
  ActivityTab: {
    logAdded: 'Log added successfully!',
    noteAdded: 'Note added successfully!',
    newPackAlone: 'A new pack can’t be logged for your method.',
  },
  AddPhoto: {
    errorUpload: 'Unable to upload image',
  },
  CycleHistory: {
    updated: 'Cycle history updated successfully',
    deleted: 'Cycle history deleted successfully',
    empty: 'No cycle history found',
  },
} as const;
