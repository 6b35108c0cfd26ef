# Something very large rises, and leaves.
curtain up
black 1.5: That evening
Emil enters at post
Odile enters at cafe
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Sami enters at pond
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Valentin enters at salon-left
Babette enters at salon-front
dough becomes there
Bruno enters at plot-7
Bruno looks at us
Nora enters at plot-9
camera closes in on 4.8 -8.2, width 7.6
light
Nora walks to plot-8
Nora looks right
wait 0.5
Nora startled: Bruno! What's under that cloth?
Bruno startled: Dough.
Nora calm: It's breathing.
Bruno startled: It's rising.
Nora calm: It has feet.
Bruno startled: Baking tins.
silence
Nora calm: One of them is wearing a slipper.
Bruno startled: An oven glove.
silence
Nora looks at us
wait 0.5
the ground shakes
dough becomes leaving
the ground shakes
dough becomes left
the ground shakes
dough becomes gone
the ground shakes
Nora happy: So much dough! I do wonder what it's going to be.
silence
Nora looks right
wait 2
Nora startled: Where is it?
Bruno calm: Good dough does that.
silence
curtain down
