# A peephole at the height of a duck.
curtain up
Emil walks to panda-house
wait 1
Emil startled: There's an eye in the door. It's looking at me.
silence
wait 1.5
Emil calm: Ah. It's the duck. Dear duck, good morning.
curtain down
