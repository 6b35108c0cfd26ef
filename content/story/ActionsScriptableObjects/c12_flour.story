# Sami and Nora set a trap. Ends the chapter.
curtain up
meanwhile camera closes in on -1.7 3.4
meanwhile Sami hurries to crowd-4
Nora hurries to path
flour becomes there
Sami hurries to crowd-4
Sami thinking: Three things. One: flour. Two: a path. Three: somebody with feet.
silence

black 3: That night
sound click
wait 1
sound sneeze
flour becomes prints
wait 2
light
everybody lines up at crowd
camera closes in on -2.1 3.4
Sami thinking: Round prints, four at a time. Each as big as a washtub.
Emil startled: Somebody carried a table through the park. On foot.
Imani stern: Four buckets! An exercise! Top secret!
Nora calm: Odile? You always know what comes next.
Odile startled: I… have forgotten my line.
Sami startled: And beside them: slippers.
silence

wait 1
Kasimir walks to path
Kasimir sits
wait 2
Kasimir calm: Still nobody asks me.
silence
curtain down

the day brings its present
wait 1
the chapter brings its present
letter mail_hook comes
