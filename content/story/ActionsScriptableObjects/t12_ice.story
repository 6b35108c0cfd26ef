# The queue waits at the fence. The first business opens.
curtain up
queue becomes there
meanwhile Paula walks to pond
meanwhile Emil walks to gate
meanwhile Odile walks to row-2
meanwhile camera closes in on -5.4 5.6
Sami walks to row-1
Sami looks at us
Odile looks left
Emil looks left
wait 0.5
Sami thinking: Thirty-one people. Sixty-two hands. No ice cream. There's a mistake in that.
Odile happy: I've got a stall in my barn! I'll fetch it. Alone. Nobody look into the barn.
Sami calm: What's in the barn?
silence
wait 1.2
Odile innocent: Nothing. It's quite full of it.
silence

meanwhile Odile hurries to gate
wait 0.8
camera closes in on 4.7 -2
Odile enters at pond
meanwhile Odile hurries to stall
meanwhile Paula hurries to stall-right
the ice stall opens at place 1
Odile hurries to stall
Odile looks at us
wait 1
Paula looks at us
Paula delighted: The price list. Short, clear, and it melts towards the end.
curtain down
# Whoever is buying a tin opener explains it later.
if away = 0
  Nora explains open_business
if away = 1
  away = 2
