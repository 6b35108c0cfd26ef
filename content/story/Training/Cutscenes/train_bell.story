# Lotte has learned that not every bell is an alarm.
curtain up
camera shows cafe
meanwhile Odile walks to cafe
meanwhile Imani walks to bench
meanwhile Lotte walks to pond
sound bell
wait 1.5
Imani stern: That was the café! No alarm!
sound bicycle
wait 1.5
Imani happy: That was a bicycle! No alarm! Good ladder!
Odile calm: Three guests, three coffees, and now only the…
silence

sound spoon
the ground shakes
black 2: Four seconds later
light
Odile startled: My guests! They were sitting on those chairs!
Imani happy: Four seconds! New record!
silence
wait 1
Lotte calm: A bicycle? I'm staying calm.
curtain down
