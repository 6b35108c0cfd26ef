# The door is measured three times, and in between Lotte stretches.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at lawn
meanwhile Lotte hurries to giraffe-house
wait 0.4
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
wait 0.4
Nora enters at lawn
Nora hurries to giraffe-house-left
giraffe-house becomes work
wait 0.7
Nora looks at us
Nora calm: Four metres and thirty. I measured it myself. This morning.
Imani stern: Ladder! Forward! Through the door!
silence

Lotte walks to giraffe-door
sound bump
the ground shakes
wait 1
Lotte calm: It fitted this morning.
Nora startled: You've grown? Since breakfast?
Lotte happy: Breakfast was up high. I stretched.
silence

Lotte walks to giraffe-house
Nora determined: Four metres and fifty.
silence
Lotte walks to giraffe-door
sound bump
the ground shakes
wait 1
Lotte calm: Good morning.
silence

camera comes to Kasimir with zoom 2
wait 1
Kasimir calm: My door fits. I check it from both sides now.
curtain down
