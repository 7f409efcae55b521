export const INSIGHT_TYPES = ['discover', 'saved', 'liked', 'recent'] as const;
export const APPOINTMENT_STATUSES = ['upcoming', 'past', 'cancelled'] as const;
