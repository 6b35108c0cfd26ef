# A tree is checked before it is eaten.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at giraffe-house
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
wait 0.6
Sami enters at lawn
Sami hurries to giraffe-house-left
Sami looks at us
Imani looks left
Sami thinking: Three things. No cat. No balloon. No fire chief.
Imani pale: What would I be doing up there!
silence
wait 1
Lotte happy: Hello, tree.
silence
sound branch
wait 1
curtain down
