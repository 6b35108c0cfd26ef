# A note hangs beside the bell.
curtain up
meanwhile camera closes in on -6.4 1.6
Emil enters at fountain
Emil hurries to panda-house
Emil looks away
sound bell
wait 1.5
Emil looks at us
Emil calm: A note. "I heard you at the letterbox already. Kasimir."
Emil happy: Then I shall ring purely for pleasure.
silence
sound bell
wait 1.5
curtain down
