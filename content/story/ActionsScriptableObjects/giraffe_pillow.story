# A long neck goes to bed.
curtain up
meanwhile Imani walks to lawn
Nora walks to giraffe-house
Imani stern: One pillow! Two metres! Shake! Turn! Shake!
Nora happy: It fits. From the ear to the shoulder.
silence
wait 1.5
Lotte calm: Good night, neck.
curtain down
