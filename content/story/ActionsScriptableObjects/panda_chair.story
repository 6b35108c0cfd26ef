# A deckchair with a timetable, until Paula comes.
curtain up
Emil walks to panda-house
Emil calm: A deckchair for doing nothing. And a timetable for it.
silence
sound crunch
wait 1
Emil startled: There was a timetable for it.
Paula delighted: Doing nothing, from eight to five. Long, but I couldn't put it down.
curtain down
