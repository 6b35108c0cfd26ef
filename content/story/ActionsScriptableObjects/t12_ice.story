# The first business opens.
curtain up
Sami walks to gate-6
camera follows Sami
Sami thinking: Thirty-one people. Sixty-two hands. No ice cream. There's a mistake in that.
Odile happy: I've got a stall in my barn! I'll fetch it. Alone. Nobody look into the barn.
Sami calm: What's in the barn?
Odile innocent: Nothing. It's quite full of it.
silence

meanwhile Odile walks to road
wait 2
the ice stall opens at place 1
camera shows 4.7 -1
Odile walks to stall
wait 1
Paula delighted: The price list. Short, clear, and it melts towards the end.
curtain down
