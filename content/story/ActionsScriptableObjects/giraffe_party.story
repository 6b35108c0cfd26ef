# Cake on both floors. The area has all that it wished for.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at giraffe-house
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
wait 0.6
Odile enters at lawn
Odile hurries to giraffe-house-left
Odile looks right
Imani looks left
Odile happy: Cake for the ground floor! And who carries it up to the…
Imani pale: First rung. Second rung. Third rung! Cake!
silence
wait 1.5
Imani happy: Cake delivered! No losses!
silence
wait 1.5
Lotte happy: A party? When?
curtain down
