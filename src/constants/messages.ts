/** User-facing messages, grouped by screen. */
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
    notSaved: 'Your log was not saved, as there is a notice about it. Please log it again.',
    newPackAlone: 'A new pack can’t be logged for your method.',
  },
  AddPhoto: {
    errorUpload: 'Unable to upload image',
    tooLarge: 'The photo is too large. Please choose a smaller one',
  },
  CycleHistory: {
    updated: 'Cycle history updated successfully',
    deleted: 'Cycle history deleted successfully',
    empty: 'No cycle history found',
  },
  PersonalScreen: {
    success: 'Profile updated successfully',
  },
  ChangePassword: {
    success: 'Password successfull changed',
    errorMatch: 'Your passwords do not match',
  },
  PersonalSetting: {
    deleted: 'Account successfully deleted',
    countryChanged: 'Country successfully changed',
  },
  SignUp: {
    complete: 'Registration complete. We’ve sent a verification link to your email address.',
  },
  SignInScreen: {
    deactivated: 'This account has been deactivated. Please contact customer care.',
    googleError: 'Google Sign In error',
    permissionsNotGranted: 'Permissions have been set to Not Granted',
    facebookError: 'Facebook Sign In error',
    appleError: 'Apple Sign In error',
  },
  TelehealthIntroStart: {
    policiesCheck: 'Please agree to the policies below in order to proceed',
    provinceCheck: 'Please select a province/state',
    countryCheck:
      'Your profile names another country. If you live in Singapore now, change it there, under Settings.',
  },
  MedicationLog: {
    logAdded: 'Medication log added successfully!',
  },
  BenefitsTab: {
    logAdded: 'Benefit added successfully!',
  },
  CommunityNewTopic: {
    successSubmit: 'New topic submitted sucessfully',
  },
  ChangeCommunityName: {
    successChangeName: 'Display name changed sucessfully',
  },
  EditTopicScreen: {
    successEdit: 'Topic edited sucessfully',
  },
  GroupDetailScreen: {
    noTopicMatchSearch:
      'No topics were found matching your search request. Please try another one.',
    noTopicCommentedByDoctor: "There are no topics with doctor's comments.",
    noTopicRepliedByProvider: 'There are no topics with provider’s replies.',
  },
  GroupsManage: {
    noGroupMatchSearch:
      'No groups were found matching your search request. Please try another one.',
    joinedAllGroups: 'No more groups. You have joined all the groups.',
    leftAllGroups: 'You have not joined any groups yet',
  },
  Common: {
    error: 'Something went wrong, please try again later',
  },
} as const;
