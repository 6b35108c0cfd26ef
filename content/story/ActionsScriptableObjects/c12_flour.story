# Sami and Nora set a trap. Ends the chapter.
curtain up
black 1.5: That evening
Nora enters at gate
Sami enters at crowd-6
camera closes in on -2.2 2.3
light
meanwhile Sami walks to crowd-4
Nora walks to crowd-2
flour becomes there
Sami walks to crowd-4
Sami looks at us
Nora looks right
wait 0.5
Sami thinking: Three things. One: flour. Two: a path. Three: somebody with feet.
silence

black 1.8: That night
sound click
wait 1
black 1: Click.
sound sneeze
black 1.5: Ah… ah… BOOM.
flour becomes prints
wait 2
everybody stands at crowd
Imani enters at crowd-7
light
camera stands before -2.4 2
wait 1
Sami thinking: Round prints, four at a time. Each as big as a washtub.
silence
camera closes in on -2.2 2.3
Emil startled: Somebody carried a table through the park. On foot.
Imani stern: Four buckets! An exercise! Top secret!
Nora calm: Odile? You always know what comes next.
Odile startled: I… have forgotten my line.
Sami startled: And beside them: slippers.
silence

wait 0.2
meanwhile Imani walks to back-7
meanwhile Kasimir hurries to gate-4
everybody lines up at back
Kasimir hurries to gate-4
Kasimir sits
wait 0.5
Kasimir calm: Still nobody asks me.
silence
curtain down

the day brings its present
wait 1
the chapter brings its present
UnlockAchievementNode achievementId RestoreLocation2
letter mail_hook comes
