/** "01:30:00" reads "1 hrs, 30 mins", and "00:01:00" reads "1 min". */
export function formatReadingTime(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const minutesText = `${minutes} ${minutes === 1 ? 'min' : 'mins'}`;
  return hours > 0 ? `${hours} hrs, ${minutesText}` : minutesText;
}
