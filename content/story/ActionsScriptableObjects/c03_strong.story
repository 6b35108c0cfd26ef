# The fire brigade builds a bench of oak beams. The balloon stall opens.
curtain up
meanwhile Lotte walks to lawn
meanwhile Sami walks to balloons-left
meanwhile Odile walks to balloons-right
meanwhile camera closes in on 1.5 4.2
meanwhile Imani walks to oak-left
Nora walks to oak-right
Nora looks left
Imani walks to oak-left
Imani looks right
sound boards
bench becomes oak
wait 1
Imani stern: One bench! Oak, bolted, four metres wide! An exercise!
Nora calm: For large persons?
Imani pale: Four metres! Just a number!
Nora calm: You had the measurements with you.
Imani stern: I always carry a bench in my head. Every fire chief does.
Nora calm: Imani, who was Velmora?
Imani pale: An exercise! Very small! Cancelled!
silence

wait 1
camera closes in on -4.8 -5.8
Sami walks to balloons-left
Odile walks to balloons-right
the balloons stall opens at place 2
Odile looks at us
Sami looks right
wait 1
Odile happy: And because somebody ordered a hundred balloons for a Saturday…
Sami calm: Who did?
silence
wait 0.8
Odile innocent: …here they are. How time flies. So do balloons.
curtain down
Nora explains upgrade_business
