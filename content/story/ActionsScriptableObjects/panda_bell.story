# A note hangs beside the bell.
curtain up
Emil walks to panda-house
sound bell
wait 1.5
Emil calm: A note. "I heard you at the letterbox already. Kasimir."
Emil happy: Then I shall ring purely for pleasure.
silence
sound bell
wait 1.5
curtain down
