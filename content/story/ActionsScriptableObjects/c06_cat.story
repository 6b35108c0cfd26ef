# A cat climbs up, and Lotte brings it down, with half the tree. Ends day 1.
curtain up
apple-tree becomes cat
meanwhile Imani hurries to cafe
meanwhile Nora hurries to cafe-right
meanwhile camera closes in on 6.2 5.3
Odile hurries to cafe-left
Odile looks right
wait 0.5
Odile startled: The cat! In the apple tree! As on every…
Imani stern: …Friday! Attention! Ladder, forward! Three, two, one!
silence

Lotte enters at bench
Lotte hurries to tree-left
Lotte looks right
wait 0.5
sound branch
apple-tree becomes carried
wait 1
Lotte happy: I have the cat. And some tree.
Nora startled: Is it frightened?
Imani stern: It has a season ticket.
silence

Paula hurries to tree
Paula looks at us
wait 0.5
Paula calm: The tree. Leafy. The second half is missing.
silence

black 1.8: That night
apple-tree becomes half
sound click
black 1: Click.
sound slow-steps
black 3: Pad. Pad. Pad. Pad.
sound creak
black 1.5: Creak.
light
curtain down

the day brings its present
Nora explains open_training
