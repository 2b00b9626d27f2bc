// Stands in for the operator's verification tool: everybody is human.
module.exports = {
  bootstrap: () => {},
  verify: () => Promise.resolve(true),
};
