# Water, and one drop beside it. Ends day 1.
curtain up
camera shows fountain
Nora walks to fountain
Nora looks away
meanwhile Odile walks to fountain
Nora calm: One part is missing. A rubber ring. It costs next to nothing.
Odile moved: I know. That's what he went out for. Henrik, the keeper before you.
Nora calm: For how long?
Odile moved: Nine minutes. Or eleven.
silence

wait 2
Nora looks at us
Nora determined: Has anybody got a jam jar? The kind with a ring?
silence
fountain gets a new look

sound drip
wait 1
sound drip
Nora happy: It runs! It also drips. Let's call that music.
silence

camera shows fountain
Emil walks to path, Speed 3
Emil looks at us
Nora calm: Emil! Are you baking?
Emil startled: A cake. One. On Tuesdays I am not at home. Kind regards!
silence

black 3: That night
sound click
wait 1
sound drinking
wait 3
light
curtain down

the day brings its present
