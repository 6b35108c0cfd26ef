# The house rules have a second line.
curtain up
meanwhile camera closes in on -6.4 1.6
Odile enters at fountain
Odile hurries to panda-house
Odile looks away
wait 0.7
Odile looks at us
Odile calm: "No ducks." Then who is this basket for?
silence
wait 1.5
Odile moved: Oh. There's a second line.
silence
Paula enters at fountain
Paula hurries to panda-house-right
Paula looks at us
Paula delighted: The house rules. Strict at first. Then, in small print, a heart.
curtain down
