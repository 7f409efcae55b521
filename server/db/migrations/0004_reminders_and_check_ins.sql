ALTER TABLE `check_ins` ADD `all_taken` integer DEFAULT 0 NOT NULL;--> statement-breakpoint
ALTER TABLE `notifications` ADD `is_new` integer DEFAULT false NOT NULL;