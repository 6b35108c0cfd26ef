# Imani lets go.
curtain up
Emil enters at letterbox
camera stands before -10.4 -8
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
meanwhile Lotte hurries to giraffe-house
Nora hurries to giraffe-house-left
Nora looks right
Imani hurries to giraffe-house-right
Imani looks left
rope becomes held
wait 0.7
Imani stern: Handover! One giraffe. Fed, brushed, no scratches! Here is the rope!
Nora calm: Thank you. You can let go now.
Imani stern: I am letting go!
Nora calm: Imani. You're still holding it.
Imani moved: He said, for a moment. As long as I hold it, it's still that moment.
Nora calm: What if she lives here and works for you? Mornings. Cats only.
Imani pale: And in the afternoons? I'd have to go up myself.
Nora calm: How far do you get?
Imani pale: The second rung. Last night I looked at where the third would be.
Nora happy: Then you take the low cats.
silence
wait 1
Imani moved: Attention. Three. Two. One.
silence

sound rope
rope becomes there
wait 2
Lotte calm: For a moment? Of course. I've got time.
silence
curtain down
letter mail_ladder comes
