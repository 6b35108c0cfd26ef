# Kasimir has a gate of his own, knee-high. The area has all that it wished for.
curtain up
meanwhile camera closes in on -6.4 1.6
Emil enters at fountain
meanwhile Emil hurries to panda-house-left
wait 0.6
Odile enters at fountain
Odile hurries to panda-house-right
Emil looks right
Odile looks left
sound hammering
garden-gate becomes there
wait 1
Odile moved: A garden gate, knee-high. At last he has one that he can…
Emil moved: …leave alone.
silence
sound click
wait 1.5
Emil happy: The first line is in the book already. "Day one. No incidents. One duck."
curtain down
