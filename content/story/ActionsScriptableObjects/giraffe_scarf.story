# Odile runs out of wool.
curtain up
Odile walks to giraffe-house
Odile happy: Twelve balls of wool. Now the scarf reaches up to the…
silence
wait 1.5
Odile startled: …shoulder.
Lotte calm: Blue, please.
curtain down
