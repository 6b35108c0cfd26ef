# The house rules have a second line.
curtain up
Odile walks to panda-house
Odile calm: "No ducks." Then who is this basket for?
silence
wait 1.5
Odile moved: Oh. There's a second line.
Paula delighted: The house rules. Strict at first. Then, in small print, a heart.
curtain down
