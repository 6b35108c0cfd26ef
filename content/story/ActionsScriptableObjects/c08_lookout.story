# It is two rungs high. In the evening Imani climbs it.
curtain up
meanwhile camera stands before 16 3
meanwhile Sami walks to lookout-left
Nora walks to lookout-right
Nora calm: How tall a tower looks is a question of the roof. Let's choose a tall one.
silence
lookout gets a new look

meanwhile camera stands before 16 3
Sami calm: It's two rungs high.
Nora calm: It's the lowest lookout in the country. We'll print that on the tickets.
silence

black 2: That evening
light
Imani walks to lookout
Imani looks left
wait 1
Imani looks right
wait 1
Imani pale: One.
wait 1
Imani pale: Two.
silence
wait 1.5
Imani moved: One can see the bench from here!
silence

Nora looks away
wait 1.5
Nora happy: I've seen nothing. But it was a very good nothing.
curtain down
