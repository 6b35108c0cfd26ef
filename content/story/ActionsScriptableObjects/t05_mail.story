# Emil confesses and gets his first letter.
curtain up
meanwhile Emil walks to letterbox
Nora walks to fountain
Nora startled: The fountain was full last night. Who drinks a whole fountain?
Kasimir calm: It was a warm night.
Nora calm: And the letterbox is empty, too. Eleven years, and nobody writes to this park?
Emil moved: Everybody writes. I answer. One can't leave a letter lying there all alone.
Nora calm: You answer. As whom?
Emil startled: As "The Management".
silence

slowly Nora walks to letterbox
Nora startled: Then it was you who gave me the job.
Emil moved: The advertisement was eleven years old. But you wrote so nicely.
Nora happy: Eight jobs, Emil, and you're the first boss who can spell.
Emil calm: I carry forty letters a day. Not one of them was ever for me.
silence

meanwhile Emil walks to road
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

Nora walks to letterbox
sound letter
meanwhile Nora walks to fountain
Emil walks to letterbox
camera follows Emil
Emil startled: Somebody has made a mistake. This one says Emil.
silence
wait 1.5
Emil moved: It says Emil.
curtain down
