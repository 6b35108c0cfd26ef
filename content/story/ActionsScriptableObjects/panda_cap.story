# A cap loses its badge, and not for long.
curtain up
meanwhile camera closes in on -6.4 1.6
Odile enters at fountain
Odile hurries to panda-house
Odile looks at us
Odile happy: A cap for his days off. I took off the badge, so that he can…
silence
wait 1.5
Odile startled: …sew it on again.
curtain down
