# Lotte meets somebody.
curtain up
meanwhile camera closes in on -13.8 -7
Lotte enters at giraffe-house
mirror becomes there
Nora enters at lawn
Nora hurries to giraffe-house-left
Nora looks right
Nora happy: A mirror for the second floor. Well, who's that?
silence
wait 2
Lotte happy: Good morning. You have beautiful eyelashes.
curtain down
