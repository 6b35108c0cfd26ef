# A cup that nobody may wash.
curtain up
meanwhile Nora walks to cafe-left
meanwhile camera closes in on 4 3.6
Odile walks to cafe
Odile looks away
sound key
wait 0.8
cafe becomes work
cup becomes there
wait 1.2
Nora looks right
Odile looks left
Nora happy: Somebody forgot a cup. I'll just wash…
Odile startled: …nothing! That's Henrik's coffee. He'll want it when he's back.
Nora startled: That coffee is eleven years old.
Odile calm: He likes it strong.
silence

wait 1
Nora calm: Odile, who was Velmora? Emil says, a pear.
silence
Odile looks away
wait 1
Odile innocent: A singer. Tiny. From the third row you couldn't see her.
silence

Paula walks to cafe-right
Paula looks at us
wait 0.5
Paula delighted: The menu. I knew how it would end, and I cried all the same. Cake.
curtain down
