/** For English texts: "once", "2 times". */
export const howOften = (times: number) => (times === 1 ? 'once' : `${times} times`);
