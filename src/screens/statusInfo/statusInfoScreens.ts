export { MedicalResourceGuidelinesExplainationScreen } from './MedicalResourceGuidelinesExplainationScreen';
export { ProtectionStatusInfoScreen } from './ProtectionStatusInfoScreen';
