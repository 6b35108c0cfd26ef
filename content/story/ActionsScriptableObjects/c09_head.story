# The door is measured three times, and in between Lotte stretches.
curtain up
camera stands before -11.5 -8
Lotte enters at lawn
meanwhile Lotte hurries to giraffe-house
wait 0.6
Nora enters at lawn
Nora hurries to giraffe-house-left
Nora looks right
giraffe-house becomes work
Nora calm: Four metres and thirty. I measured it myself. This morning.
Imani stern: Ladder! Forward! Through the door!
silence
wait 1
sound bump
wait 1
Lotte calm: It fitted this morning.
Nora startled: You've grown? Since breakfast?
Lotte happy: Breakfast was up high. I stretched.
silence

Nora walks to giraffe-house
Nora determined: Four metres and fifty.
sound bump
wait 1
Lotte calm: Good morning.
Kasimir stern: My door fits. I never go in.
curtain down
