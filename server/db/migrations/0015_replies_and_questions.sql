ALTER TABLE `sessions` ADD `first_id` integer;--> statement-breakpoint
ALTER TABLE `chat_messages` ADD `due_reply` text;--> statement-breakpoint
ALTER TABLE `chat_messages` ADD `question` text;--> statement-breakpoint
-- Earlier questions were known by their wording.
UPDATE `chat_messages` SET `question` = '{}' WHERE `sender` IS NOT NULL AND `text` LIKE '%please answer “%';
