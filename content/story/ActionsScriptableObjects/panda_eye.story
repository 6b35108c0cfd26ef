# A peephole at the height of a duck.
curtain up
meanwhile camera closes in on -6.4 1.6
Emil enters at fountain
Emil hurries to panda-house
Emil looks away
wait 1
Emil startled: There's an eye in the door. It's looking at me.
silence
wait 1.5
Emil calm: Ah. It's the duck. Dear duck, good morning.
curtain down
