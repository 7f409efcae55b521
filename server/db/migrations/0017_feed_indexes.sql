DROP INDEX `community_topics_by_audience`;--> statement-breakpoint
CREATE INDEX `community_topics_by_age` ON `community_topics` ("is_pinned" desc,`created_at`);--> statement-breakpoint
CREATE INDEX `community_topics_by_audience` ON `community_topics` (`group_id`,`language`,`account_id`,`is_pinned`);