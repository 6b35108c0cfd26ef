# Odile brings a goat; the goat eats the plan.
curtain up
easel becomes plan
Odile enters at gate
Paula enters at gate-1
meanwhile Odile walks to fountain-left
meanwhile Paula walks to fountain
meanwhile camera closes in on 0.7 -1.4
Nora walks to fountain-right
fountain becomes work
Nora looks right
Nora calm: This is the plan. The water comes in here, and up there sits the…
silence
Odile walks to fountain-left
Odile looks right
Odile calm: …pump. Good morning, I'm Odile. At the theatre I whispered to people who forgot their lines.
Nora startled: Your goat is wearing glasses.
Odile calm: The glasses are mine. Paula isn't. A man asked me to hold her. Just for a moment, he said.
Nora calm: When was that?
Odile calm: My hair was still red.
silence

meanwhile Nora looks left
Paula walks to easel
Paula looks right
wait 0.6
sound crunch
easel becomes empty
wait 1.7
Paula looks at us
wait 0.5
Paula calm: The fountain plan. A slow beginning. But the pipes! The pipes moved me.
Nora startled: That was page one!
silence

camera stands before -2.2 5.4
wait 0.8
Kasimir stern: The same thing happened to the animal register.
silence
curtain down
