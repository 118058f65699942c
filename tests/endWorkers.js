// A worker of Jest takes more than half a second to free the memory of its tests when it ends, and Jest then warns of
// leaks that are none. A worker that something really keeps alive never comes here, so true warnings stay. This can go when
// a whole run ends without that warning.
if (process.send) {
  process.on('exit', (code) => process.reallyExit(code))
}
