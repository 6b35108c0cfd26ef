# Lotte has learned that not every bell is an alarm.
curtain up
meanwhile camera closes in on 4.4 4
Lotte enters at tree-left
Odile enters at cafe
Imani enters at bench
Imani hurries to cafe-left
Odile looks at us
Imani looks right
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
Lotte enters at crowd-7
light
Odile looks left
Imani looks left
Odile startled: My guests! They were sitting on those chairs!
Imani happy: Four seconds! New record!
silence
wait 1
Lotte calm: A bicycle? I'm staying calm.
curtain down
