# Kasimir goes back to the gate, twice.
curtain up
meanwhile Emil walks to panda-house-left
meanwhile Kasimir walks to panda-house
meanwhile camera closes in on -6.4 1.6
Nora walks to panda-house-right
panda-house becomes work
Kasimir walks to panda-house
Nora looks left
Nora happy: A house with ears! Kasimir, this can only be yours.
Kasimir stern: I can't. I'm on duty.
silence

meanwhile camera closes in on -4.6 3
meanwhile Kasimir hurries to gate-1
wait 1
meanwhile Nora hurries to gate
Kasimir hurries to gate-1
Kasimir sits
Nora hurries to gate
Nora looks left
Nora happy: Kasimir. Over here.
silence
Kasimir rises
meanwhile Nora hurries to panda-house-right
Kasimir hurries to panda-house
wait 0.5
meanwhile Kasimir hurries to gate-1
wait 1
Nora looks at us
Nora startled: His own front door, and he prefers the gate?
Emil moved: When Henrik, the last keeper, went out, everyone got an animal to hold. Kasimir was left over.
Emil moved: So Kasimir was given the gate.
Nora sad: "Watch it for ten minutes."
silence

Kasimir walks to gate-1
Kasimir sits
Kasimir looks at us
camera stands before -2.4 7.2
wait 2
Kasimir calm: Eleven years. No incidents. One duck.
curtain down
