# A tree is checked before it is eaten.
curtain up
meanwhile Imani walks to lawn
Sami walks to giraffe-house
Sami thinking: Three things. No cat. No balloon. No fire chief.
Imani pale: What would I be doing up there!
silence
wait 1
Lotte happy: Hello, tree.
silence
sound branch
wait 1
curtain down
