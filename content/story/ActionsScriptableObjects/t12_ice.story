# The first business opens.
curtain up
meanwhile Odile walks to stall-left
meanwhile Paula walks to pond
Sami walks to fountain-right
camera closes in on 3 -2
Sami looks at us
Sami thinking: Thirty-one people. Sixty-two hands. No ice cream. There's a mistake in that.
Odile happy: I've got a stall in my barn! I'll fetch it. Alone. Nobody look into the barn.
Sami calm: What's in the barn?
silence
wait 1.2
Odile innocent: Nothing. It's quite full of it.
silence

meanwhile Odile walks to pond
wait 3
the ice stall opens at place 1
camera closes in on 4.7 -2
Odile walks to stall
Odile looks at us
wait 1
Paula delighted: The price list. Short, clear, and it melts towards the end.
curtain down
Nora explains open_business
