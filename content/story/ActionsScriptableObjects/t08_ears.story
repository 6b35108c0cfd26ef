# Kasimir goes back to the gate, twice.
curtain up
camera shows panda-house
meanwhile Emil walks to panda-house
meanwhile Kasimir walks to panda-house
Nora walks to panda-house
panda-house becomes work
Nora happy: A house with ears! Kasimir, this can only be yours.
Kasimir stern: I can't. I'm on duty.
silence

camera follows Kasimir
Kasimir walks to gate-1
Kasimir sits
Nora walks to gate
wait 0.7
Kasimir rises
meanwhile Nora walks to panda-house
Kasimir walks to panda-house
wait 1
Kasimir walks to gate-1
Kasimir sits
camera follows Nora
Nora startled: His own front door, and he prefers the gate?
Emil moved: When Henrik, the last keeper, went out, everyone got an animal to hold. Kasimir was left over.
Emil moved: So Kasimir was given the gate.
Nora sad: "Watch it for ten minutes."
silence

camera follows Kasimir
wait 2
Kasimir calm: Eleven years. No incidents. One duck.
curtain down
