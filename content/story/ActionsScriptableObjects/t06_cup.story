# A cup that nobody may wash.
curtain up
camera shows cafe
meanwhile Nora walks to cafe
Odile walks to cafe
sound key
cafe becomes work
Nora happy: Somebody forgot a cup. I'll just wash…
Odile startled: …nothing! That's Henrik's coffee. He'll want it when he's back.
Nora startled: That coffee is eleven years old.
Odile calm: He likes it strong.
silence

wait 1
Nora calm: Odile, who was Velmora? Emil says, a pear.
Odile innocent: A singer. Tiny. From the third row you couldn't see her.
silence

Paula walks to cafe
Paula delighted: The menu. I knew how it would end, and I cried all the same. Cake.
curtain down
