# Her feet live on the ground floor, her head on the second.
curtain up
meanwhile camera stands before -12.6 -8
meanwhile Lotte walks to giraffe-house
Emil enters at lawn
meanwhile Emil hurries to giraffe-house-right
Nora walks to giraffe-house-left
Nora looks at us
Nora happy: Two floors, one lodger. Which roof would you like to look out of, Lotte?
silence
wait 1
Lotte calm: Second floor, please.
silence
giraffe-house gets a new look

meanwhile camera stands before -12.6 -8
Lotte walks to giraffe-house
Emil walks to giraffe-house-right
Emil looks left
Nora looks at us
wait 1
Nora calm: The bed is upstairs. The slippers are downstairs.
Emil calm: Then she needs two letterboxes. With reference to her head, and with reference to her feet.
silence
wait 1
Lotte happy: Good night, feet.
wait 2
Lotte calm: They're asleep already.
silence
the giraffes area opens
curtain down
