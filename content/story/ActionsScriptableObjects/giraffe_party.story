# Cake on both floors. The area has all that it wished for.
curtain up
meanwhile Imani walks to lawn
meanwhile Odile walks to lawn
Nora walks to giraffe-house
Odile happy: Cake for the ground floor! And who carries it up to the…
Imani pale: First rung. Second rung. Third rung! Cake!
silence
wait 1.5
Imani happy: Cake delivered! No losses!
silence
wait 1.5
Lotte happy: A party? When?
curtain down
