# A cat climbs up, and Lotte brings it down, with half the tree. Ends day 1.
curtain up
meanwhile camera closes in on 7 4.2
wait 1
Odile startled: The cat! In the apple tree! As on every…
Imani stern: …Friday! Attention! Ladder, forward! Three, two, one!
silence

apple-tree becomes cat
Lotte walks to cafe-right
Lotte looks right
wait 1
sound branch
apple-tree becomes half
wait 1
Lotte happy: I have the cat. And some tree.
Nora startled: Is it frightened?
Imani stern: It has a season ticket.
silence

Paula calm: The tree. Leafy. The second half is missing.
silence

black 3: That night
sound click
wait 1
sound slow-steps
wait 3
sound creak
wait 2
light
curtain down

the day brings its present
Nora explains open_training
