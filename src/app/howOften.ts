/** For English texts: "once", "twice", "3 times". */
export const howOften = (times: number) => ['never', 'once', 'twice'][times] ?? `${times} times`;
