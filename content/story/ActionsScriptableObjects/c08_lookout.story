# It is two rungs high. In the evening Imani climbs it.
curtain up
meanwhile camera stands before 16 6.1
meanwhile Sami walks to lookout-right
Nora walks to lookout-left
Nora calm: How tall a tower looks is a question of the roof. Let's choose a tall one.
silence
lookout gets a new look

camera stands before 16 6.1
Sami looks at us
wait 1.5
Sami calm: It's two rungs high.
Nora calm: It's the lowest lookout in the country. We'll print that on the tickets.
silence

black 2: That evening
Sami enters at stall
Nora enters at lookout-left
Nora looks left
Imani enters at lookout
light
Imani looks left
wait 1
Imani looks right
wait 1
Imani pale: One.
silence
Imani stands 0.25 above 17.55 2.56
Imani looks at us
wait 1.5
Imani pale: Two.
silence
Imani stands 0.52 above 17.55 2.56
Imani looks at us
wait 2
Imani moved: One can see the bench from here!
silence

wait 1.5
Nora looks at us
Nora happy: I've seen nothing. But it was a very good nothing.
silence
Imani enters at lookout
curtain down
