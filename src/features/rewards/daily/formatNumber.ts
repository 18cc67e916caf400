/** A number as the phone's locale writes it. */
export const formatNumber = (value: number): string => value.toLocaleString();
