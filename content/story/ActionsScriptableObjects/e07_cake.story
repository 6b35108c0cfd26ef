# Nora has bought apples.
curtain up
BlackoutScreenNode Duration 0.3
Odile enters at cafe
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Sami enters at gate
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Bruno enters at cafe-far
Valentin enters at cafe-left
barrow becomes there
Babette enters at salon-right
Nora enters at cake-nora
Nora looks at us
Emil enters at plot-right
camera closes in on 14 -2.8
meanwhile Emil walks to cake-emil
light
Emil walks to cake-emil
Emil looks right
Nora looks left
Emil calm: Nora! Are you baking?
Nora startled: A cake. One.
Emil happy: How nice. I thought I was the only one.
silence
meanwhile Emil walks to plot
wait 2.5
Nora looks at us
wait 1
Nora walks to salon-near
Nora looks right
Babette looks left
Nora startled: I have to tell somebody, or I'll burst. Nobody else knows!
Nora happy: She's grey, and she's polite, and last night she hung up a sign. Straight!
silence
Nora shows heart
wait 2
Babette looks at us
wait 0.6
Babette calm: Eight.
silence
barrow becomes gone
curtain down
