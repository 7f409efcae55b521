CREATE TABLE `kept_responses` (
	`key_hash` text PRIMARY KEY NOT NULL,
	`session_id` integer,
	`content` text NOT NULL,
	`expires_at` text NOT NULL,
	FOREIGN KEY (`session_id`) REFERENCES `sessions`(`id`) ON UPDATE no action ON DELETE cascade
);
--> statement-breakpoint
ALTER TABLE `chat_messages` DROP COLUMN `client_key`;