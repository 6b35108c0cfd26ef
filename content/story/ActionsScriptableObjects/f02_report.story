# Kasimir reports to the man who gave him the order.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Odile enters at cafe
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Sami enters at pond
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Bruno enters at shore
Valentin enters at salon-left
Babette enters at salon-front
Nora enters at lawn
speech becomes road
old-sign becomes gone
Henrik enters at report-henrik
Henrik looks at us
Kasimir enters at path
camera stands before -2.2 6.8
light
wait 0.5
Kasimir walks to report-kasimir
Kasimir sits
Kasimir looks left
wait 0.4
Henrik looks right
Henrik ashamed: I happened to be passing (by bus, four hours).
Kasimir calm: Eleven years. No incidents. One duck.
if lane = 1
  Kasimir calm: Since Sunday also one otter.
silence
wait 2
Henrik moved: You're still here. (You're still here.)
if shift = 1
  Kasimir calm: I'm off duty. This is a private visit.
if shift = 2
  Kasimir calm: I only do the first half now.
silence
wait 1
Henrik ashamed: (I'm sorry.)
Kasimir calm: Noted.
silence
wait 0.3
Kasimir rises
Kasimir walks to counter-looks
Kasimir sits
Kasimir looks left
wait 1
Henrik looks at us
wait 0.3
Henrik walks to gate-nora
Henrik looks right
sound click
black 1: Click.
light
if fare = 1
  Henrik calm: I had a ticket. (I kept hoping it would run out.)
  Kasimir happy: Valid.
if fare = 2
  Henrik calm: I ate the apple on the bus. (I kept the core.)
  Kasimir happy: Exact change.
silence
Kasimir rises
speech becomes gone
curtain down
