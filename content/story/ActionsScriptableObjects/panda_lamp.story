# The bedside lamp shines on the gate.
curtain up
meanwhile camera closes in on -6.4 1.6
Emil enters at fountain
meanwhile Emil hurries to panda-house-left
wait 0.6
Odile enters at fountain
Odile hurries to panda-house-right
Emil looks right
Odile looks left
sound click
bedside-lamp becomes there
Odile calm: A bedside lamp. And why does it shine on the…
Emil moved: …gate? So that he can see from his bed that it's shut.
silence
wait 1
Odile happy: You're getting better at this.
curtain down
