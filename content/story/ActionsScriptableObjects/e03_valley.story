# Tomatoes, a crooked step, and Henrik.
curtain up
black 2.5: Four hours later
Emil enters at post
Odile enters at cafe
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Sami enters at pond
Kasimir enters at suitcase-right
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Bruno enters at shore
Valentin enters at salon-left
Babette enters at salon-front
camera may look beyond the park
valley becomes there
Henrik enters at valley-right
Henrik looks away
Nora enters at valley-stop
camera stands before 14.1 -9
light
Nora walks to valley-left
Nora looks right
wait 0.8
Nora calm: Good afternoon. I'm looking for An Interested Person.
Henrik ashamed: There's nobody here (apart from the tomatoes).
Nora calm: The third lamp still leans to the left.
silence
wait 0.8
Henrik looks left
wait 0.5
Henrik moved: One knock. Low down. (Not too hard.)
Nora calm: You went out for ten minutes, Henrik.
Henrik ashamed: For a ring. The shop was shut, so I took the bus. And then came the step. (That one.)
silence
camera stands before 12.4 -9
close-up becomes step
wait 1.8
close-up becomes gone
camera stands before 14.1 -9
Henrik ashamed: After ten minutes you say sorry. After six weeks in hospital you need a speech.
Henrik ashamed: After a year you move away and grow tomatoes.
Henrik calm: I did send word at once. I gave it to the postman (Express).
Nora calm: Then it must still be on its way.
Henrik ashamed: Nobody waits that long.
Nora calm: You told Kasimir to watch the gate.
silence
wait 2
Henrik moved: (Oh.)
silence
camera stays inside the park
curtain down
