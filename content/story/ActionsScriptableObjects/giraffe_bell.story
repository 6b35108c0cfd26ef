# Emil rings and waits.
curtain up
meanwhile camera closes in on -11.8 -7
Lotte enters at giraffe-house
letterboxes becomes there
Emil enters at lawn
Emil hurries to giraffe-house-left
Emil looks left
sound bell
wait 1.2
black 2: An hour later
light
Lotte calm: Who is it?
Emil happy: What a good book. I should ring more often.
curtain down
