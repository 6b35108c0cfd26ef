# Emil rings and waits.
curtain up
Emil walks to giraffe-house
sound bell
wait 1.5
black 2: An hour later
light
Lotte calm: Who is it?
Emil happy: What a good book. I should ring more often.
curtain down
