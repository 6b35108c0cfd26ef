# The counter tells on somebody. Ends the chapter.
curtain up
meanwhile camera closes in on -2.1 3.6
everybody lines up at crowd
meanwhile Paula walks to crowd-7
Kasimir hurries to crowd-5
Kasimir sits
Kasimir looks at us
Nora looks at us
Nora happy: That was us, you know. You, me and a great many lunches.
silence

meanwhile camera closes in on -0.6 4.6
Sami walks to counter
Sami looks right
sound click
counter becomes 4021
wait 0.7
Nora happy: Velmora is open! Sami, you are visitor number one.
silence
camera stands before -0.4 6.6
close-up becomes opening
wait 1.8
close-up becomes gone
Sami thinking: It says 4,021.
silence
camera closes in on -0.6 4.6
Nora calm: It's an old counter.
Sami thinking: Grandma sold the tickets. She set it to zero every evening. On the last one, too.
Sami startled: That was 4,020 nights ago. I worked it out. Twice.
Nora startled: One visitor a night. In a closed park. Who was it?
silence

camera closes in on -2.1 3.6
Emil looks away
wait 0.8
Odile looks away
wait 1.5
Emil startled: The wind.
Odile innocent: A small wind.
Kasimir calm: Nobody ever asks me.
silence

tins becomes gone
camera zooms to 0.8
wait 1
black 1.8: That night
sound click
black 1: Click.
sound hum
black 2: Mmmmmmmm.
sound creak
black 3.5: Creeeeeeeak.
bench becomes flat
queue becomes gone
light
curtain down

the day brings its present
wait 1
the chapter brings its present
UnlockAchievementNode achievementId RestoreLocation1
letter mail_reply comes
