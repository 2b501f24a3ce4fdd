/** Reads what the server has written as JSON into a text; nothing when there is none. */
export const readRecord = <T>(text: string | undefined): T | undefined => (text ? (JSON.parse(text) as T) : undefined);
