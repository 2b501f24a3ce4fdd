// Runs before every command, in words that the oldest Node understands: a newer one is needed to even read the rest.
var version = process.versions.node.split('.').map(Number);
if (version[0] < 20 || (version[0] === 20 && version[1] < 19)) {
  console.error('Velmora needs Node 20.19 or later; this is ' + process.versions.node + '.');
  process.exit(1);
}
