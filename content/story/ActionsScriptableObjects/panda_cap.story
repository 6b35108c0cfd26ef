# A cap loses its badge, and not for long.
curtain up
Odile walks to panda-house
Odile happy: A cap for his days off. I took off the badge, so that he can…
silence
wait 1.5
Odile startled: …sew it on again.
curtain down
