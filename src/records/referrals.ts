export type ReferralMilestone = {
  id: number;
  /** The friends who have joined so far. */
  totalRefer: number;
  /** The friends that this milestone needs. */
  point: number;
  /** The reward. */
  name: string;
  image: string;
  /** Whether it has been reached. */
  isActive: boolean;
};

export type UserReferral = {
  linkRefer?: string;
  /** The message that goes before the link when it is shared. */
  description?: string;
  milestonesProgress?: ReferralMilestone[];
};
