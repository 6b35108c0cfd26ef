# Emil confesses and gets his first letter.
curtain up
bucket becomes there
meanwhile Emil walks to letterbox
meanwhile camera closes in on 0 -1.4
Nora walks to fountain
Nora looks away
wait 0.7
Nora looks at us
Nora startled: The fountain was full last night. Who drinks a whole fountain?
Kasimir calm: It was a warm night.
silence
camera closes in on -3.8 4.6
Emil looks at us
meanwhile Nora walks to gate
Nora calm: And the letterbox is empty, too. Eleven years, and nobody writes to this park?
Emil moved: Everybody writes. I answer. One can't leave a letter lying there all alone.
Nora calm: You answer. As whom?
silence
wait 1.2
Emil startled: As "The Management".
silence

slowly Nora walks to letterbox-right
Nora looks left
Emil looks right
wait 0.7
Nora startled: Then it was you who gave me the job.
Emil moved: The advertisement was eleven years old. But you wrote so nicely.
Nora happy: Eight jobs, Emil, and you're the first boss who can spell.
Emil calm: I carry forty letters a day. Not one of them was ever for me.
silence

meanwhile Emil hurries to road
wait 1.2
Nora looks at us
Nora determined: Quick, pencil and paper! What do we write to him?
Nora determined asks
  - "Thank you!"
    letter = 1
    Nora happy: "Dear Emil, thank you for the job. Nora."
  - "Come to tea!"
    letter = 2
    Nora happy: "Dear Emil, come to tea on Friday. At four. Bring only yourself. Nora."
silence

bucket becomes gone
Nora hurries to letterbox
sound letter
meanwhile Emil hurries to letterbox
wait 0.4
Nora hurries to gate-right
Nora looks away
Emil hurries to letterbox
Emil looks left
wait 0.3
Emil startled: Somebody has made a mistake. This one says Emil.
silence
wait 2
Emil looks at us
Emil moved: It says Emil.
curtain down
letter mail_lamp comes
