# Odile runs out of wool.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at giraffe-house
Odile enters at lawn
Odile hurries to giraffe-house-left
Odile looks right
scarf becomes there
wait 1
Odile happy: Twelve balls of wool. Now the scarf reaches up to the…
silence
wait 1.5
Odile startled: …shoulder.
Lotte calm: Blue, please.
curtain down
