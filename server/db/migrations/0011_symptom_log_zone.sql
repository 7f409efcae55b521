ALTER TABLE `benefit_logs` ADD `zone` text;--> statement-breakpoint
ALTER TABLE `symptom_logs` ADD `zone` text;