# Somebody drinks up.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Sami enters at lookout-right
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Bruno enters at shore
Valentin enters at salon-left
Babette enters at salon-front
Nora enters at panda-house
cup becomes there
Odile enters at note-odile
Odile looks away
Henrik enters at path
camera stands before 3.6 5
meanwhile light
Henrik walks to note-nora
Henrik looks right
wait 0.5
Odile calm: We're closed.
Henrik ashamed: I was going to say…
Odile moved: …sorry. I know your line. I've been whispering it for eleven years.
silence
Odile looks left
wait 0.8
close-up becomes cup
wait 1.5
close-up becomes gone
Odile calm: It's gone cold.
silence
cup becomes gone
wait 2.5
Henrik moved: Very good. (It's terrible.)
Odile happy: Just as it was!
Odile moved: You've never finished one before.
Henrik ashamed: (I was always just going out.)
silence
Odile looks away
wait 1.2
cup becomes washed
close-up becomes washed
wait 1.8
close-up becomes gone
Odile looks left
wait 1
Henrik calm: And Velmora? (Is she well?)
Odile startled: Psst! She's in my barn. Nobody knows.
silence
curtain down
