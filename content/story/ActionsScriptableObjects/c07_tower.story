# A tower for everybody else.
curtain up
camera stands before 16 6.1
Imani enters at east
meanwhile Imani hurries to lookout-right
wait 0.5
Sami enters at east
meanwhile Sami hurries to lookout
wait 0.5
Nora enters at east
Nora hurries to lookout-left
Nora looks right
Imani looks at us
Imani stern: Attention! This park needs a lookout! High! Windy! For others!
silence
lookout becomes work
wait 1.5
Nora looks right
Imani looks left
Nora calm: And for you?
Imani pale: I shall inspect it from below! Somebody has to!
Sami thinking: Three things. One: a tower. Two: no stairs yet. Three: she's holding on to me.
Imani stern: An exercise!
curtain down
