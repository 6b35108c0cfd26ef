# Two otters, just for a moment.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Odile enters at cafe
Imani enters at lookout
Lotte enters at lawn
Paula enters at lawn
Sami enters at pond
Kasimir enters at letterbox
camera closes in on -11.8 0.6
light
Nora enters at pool-left
Nora looks right
Cosima enters at pool-far
Otis enters at pool-far
meanwhile Otis hurries to pool-edge
Cosima hurries to pool-right
Cosima looks left
Otis looks at us
Cosima calm: Cosima. On Sundays the organ, otherwise the swimming baths. Your gate squeaks in F.
Nora happy: And who's the gentleman in the bathing cap?
Cosima calm: A man asked me to hold two otters. Just for a moment. There are eleven now.
Otis calm: No running at the edge of the pool.
silence
Otis hurries to pool-left
meanwhile Otis hurries to west-far
wait 0.6
the ground shakes
otter-pool becomes work
wait 1
Otis stands 0.5 above -11.7 -1.56
CharacterShadowNode characterName Otis
Otis looks at us
wait 0.8
Otis happy: I ran. I've given myself a warning.
Nora startled: And how many warnings has he got left?
Cosima calm: All of them. He writes them himself.
Nora calm: If you can hear all that: have you ever heard of Velmora?
Cosima innocent: A note. A very short one. There, you've missed it.
silence
curtain down
