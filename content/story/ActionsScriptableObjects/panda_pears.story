# Emil finishes a sentence of Odile's.
curtain up
meanwhile Emil walks to letterbox
Odile walks to panda-house
Odile happy: Forty pears for Kasimir. For eleven years everybody has brought him…
Emil calm: …bamboo.
silence
wait 1.5
Odile startled: That was my line.
curtain down
