# How a scene leads the camera: copy what you need. The player can't move it until the curtain is down.
curtain up
camera shows lamp
camera zooms to 1.5
the ground shakes
camera zooms to 1
camera shows -8 -5
curtain down
