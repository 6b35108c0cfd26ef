# The bedside lamp shines on the gate.
curtain up
meanwhile Emil walks to letterbox
Odile walks to panda-house
sound click
Odile calm: A bedside lamp. And why does it shine on the…
Emil moved: …gate? So that he can see from his bed that it's shut.
silence
wait 1
Odile happy: You're getting better at this.
curtain down
