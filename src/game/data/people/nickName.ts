/** Whether a name has letters, digits and Chinese characters only. */
export const isNickName = (name: string): boolean => /^[A-Za-z0-9\u4e00-\u9fa5]+$/.test(name);
