// The phone needs no preparation; the preview's version installs the stand-ins.
export {}
