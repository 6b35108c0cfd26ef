# A deckchair with a timetable, until Paula comes.
curtain up
meanwhile camera closes in on -6.4 1.6
deckchair becomes there
Emil enters at fountain
Emil hurries to panda-house
Emil looks at us
Emil calm: A deckchair for doing nothing. And a timetable for it.
silence
Paula enters at fountain
Paula hurries to panda-house-right
Paula looks at us
sound crunch
wait 1
Emil looks right
Emil startled: There was a timetable for it.
Paula delighted: Doing nothing, from eight to five. Long, but I couldn't put it down.
curtain down
