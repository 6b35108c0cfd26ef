# Half white, half black.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Odile enters at lookout-left
Imani enters at lookout
Lotte enters at giraffe-house
Sami enters at lookout-right
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
old-sign becomes there
rolls becomes two
Nora enters at cafe-far
Bruno enters at rolls-bruno
Bruno looks at us
camera stands before 3 4.5
light
Nora walks to rolls-nora
Nora looks left
Bruno calm: Good night.
Nora calm: It's seven in the morning.
Bruno calm: I get up at two. I'm as good as in bed.
silence
close-up becomes rolls
wait 1.8
close-up becomes gone
Nora startled: These are raw. And those are burnt.
Bruno calm: Nine minutes. Eleven minutes.
Nora calm: And if one took them out somewhere in betw…
Bruno startled: Not in front of the rolls!
silence
Paula enters at cafe-far
Paula hurries to rolls-paula
Paula looks left
sound crunch
rolls becomes half
wait 1
Paula looks at us
Paula calm: The white one stops too early. The black one can't find its ending.
silence
rolls becomes gone
curtain down
