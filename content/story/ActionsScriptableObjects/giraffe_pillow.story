# A long neck goes to bed.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at giraffe-house
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
wait 0.6
Nora enters at lawn
Nora hurries to giraffe-house-left
Nora looks right
Imani looks left
Imani stern: One pillow! Two metres! Shake! Turn! Shake!
Nora happy: It fits. From the ear to the shoulder.
silence
wait 1.5
Lotte calm: Good night, neck.
curtain down
