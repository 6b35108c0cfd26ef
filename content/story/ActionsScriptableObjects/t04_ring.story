# Water, and one drop beside it. Ends day 1.
curtain up
easel becomes gone
meanwhile Odile walks to fountain-left
meanwhile camera closes in on 0 -1.4
Nora walks to fountain
Nora looks away
Odile walks to fountain-left
Odile looks right
Nora calm: One part is missing. A rubber ring. It costs next to nothing.
Odile moved: I know. That's what he went out for. Henrik, the keeper before you.
Nora calm: For how long?
Odile moved: Nine minutes. Or eleven.
silence

wait 2
Nora looks at us
wait 0.3
Nora determined: Has anybody got a jam jar? The kind with a ring?
silence
fountain gets a new look

sound drip
wait 1
sound drip
wait 0.6
Nora looks at us
Nora happy: It runs! It also drips. Let's call that music.
silence

apples becomes there
camera closes in on -1.4 2.8
Emil hurries to path
Emil looks at us
wait 0.6
Nora calm: Emil! Are you baking?
Emil startled: A cake. One. On Tuesdays I am not at home. Kind regards!
silence

black 1.8: That night
apples becomes gone
sound click
counter becomes 4019
black 1: Click.
sound drinking
black 3: Glug. Glug. Glug. Glug. Glug.
light
curtain down

the day brings its present
