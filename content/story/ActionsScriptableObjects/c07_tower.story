# A tower for everybody else.
curtain up
meanwhile camera stands before 16 3
meanwhile Imani walks to lookout-left
meanwhile Sami walks to lookout
Nora walks to lookout-right
Nora looks left
Imani walks to lookout-left
Imani stern: Attention! This park needs a lookout! High! Windy! For others!
lookout becomes work
Nora calm: And for you?
Imani pale: I shall inspect it from below! Somebody has to!
Sami thinking: Three things. One: a tower. Two: no stairs yet. Three: she's holding on to me.
Imani stern: An exercise!
curtain down
