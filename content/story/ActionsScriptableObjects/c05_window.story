# Emil queues at his own window.
curtain up
meanwhile Paula hurries to letterbox
meanwhile camera closes in on -10 5
Nora walks to post-right
Nora looks at us
Nora happy: A post office needs a window. And a roof that rain likes to fall on. Which one?
silence
post gets a new look

meanwhile camera closes in on -10 5
Emil walks to post
Emil looks away
Nora looks left
wait 1
Nora calm: Emil, what are you doing?
Emil calm: Queueing. It is my turn after nobody.
Nora startled: But you work behind the window.
Emil startled: Oh. Then I shall be a while.
silence
wait 1
if letter = 1
  Emil moved: "Dear Emil, thank you for the job. Nora." I know it by heart. It has eight words.
  Nora happy: I'll write you a longer one.
if letter = 2
  Emil moved: It is Friday. Four o'clock. I have brought only myself.
  Nora happy: Then sit down, only yourself. The tea is hot.
silence
curtain down
