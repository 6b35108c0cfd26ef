# Emil finishes a sentence of Odile's.
curtain up
meanwhile camera closes in on -6.4 1.6
pears becomes there
Emil enters at fountain
meanwhile Emil hurries to panda-house-left
wait 0.6
Odile enters at fountain
Odile hurries to panda-house-right
Emil looks right
Odile looks left
Odile happy: Forty pears for Kasimir. For eleven years everybody has brought him…
Emil calm: …bamboo.
silence
wait 1.5
Odile startled: That was my line.
curtain down
