# The fire brigade builds a bench of oak beams. The balloon stall opens.
curtain up
meanwhile camera closes in on 1.5 4.2
meanwhile Imani walks to bench-left
Nora walks to bench-right
Nora looks left
Imani walks to bench-left
sound boards
bench becomes oak
Imani stern: One bench! Oak, bolted, four metres wide! An exercise!
Nora calm: For large persons?
Imani pale: Four metres! Just a number!
Nora calm: You had the measurements with you.
Imani stern: I always carry a bench in my head. Every fire chief does.
silence

the balloons stall opens at place 2
Odile enters at road
Odile walks to stall
Odile happy: And because somebody ordered a hundred balloons for a Saturday…
Sami calm: Who did?
Odile innocent: …here they are. How time flies. So do balloons.
curtain down
Nora explains upgrade_business
