# Odile brings a goat; the goat eats the plan.
curtain up
meanwhile Nora walks to fountain
camera shows fountain
Odile enters at gate
Paula enters at gate-1
meanwhile Paula walks to fountain
meanwhile Odile walks to fountain
fountain becomes work
Nora calm: This is the plan. The water comes in here, and up there sits the…
Odile calm: …pump. Good morning, I'm Odile. At the theatre I whispered to people who forgot their lines.
Nora startled: Your goat is wearing glasses.
Odile calm: The glasses are mine. Paula isn't. A man asked me to hold her. Just for a moment, he said.
Nora calm: When was that?
Odile calm: My hair was still red.
silence

Paula walks to fountain
sound crunch
wait 0.7
wait 1
Paula calm: The fountain plan. A slow beginning. But the pipes! The pipes moved me.
Nora startled: That was page one!
Kasimir stern: The same thing happened to the animal register.
silence
curtain down
