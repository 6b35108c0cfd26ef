# A shift ends after eleven years. Ends day 2.
curtain up
meanwhile Kasimir walks to gate-1
meanwhile camera closes in on -6.4 1.6
Nora walks to panda-house
Nora looks at us
Nora happy: Kasimir's house. He'll never ask for a colour. So you must.
silence
panda-house gets a new look

Emil enters at letterbox
meanwhile camera stands before -2.6 5
Nora walks to gate
Kasimir sits
Kasimir looks at us
Nora sits
wait 1.2
Nora calm: Kasimir. I'm the keeper now, so I'm the one who may say this.
Nora calm: Your shift is over. Thank you for watching the gate.
silence
wait 1.5
Kasimir hopeful: And who takes over?
silence
wait 1
Nora looks left
wait 1.2
Nora looks at us
wait 0.5
Nora calm: He won't leave until he knows who takes over. What do we tell him?
Nora calm asks
  - "Nora does."
    shift = 1
    silence
    Kasimir rises
    Kasimir walks to panda-house
    Kasimir looks at us
    Nora happy: Good night, Kasimir.
    silence
    meanwhile Nora walks to gate-right
    Kasimir hurries to gate-1
    Kasimir looks right
    Nora looks at us
    wait 0.7
    Kasimir calm: There. That's the right spot. Good night.
    silence
    meanwhile Nora sits
    Kasimir walks to panda-house
    Kasimir looks at us
    wait 0.7
  - "Both of you."
    shift = 2
    silence
    Kasimir rises
    Kasimir walks to letterbox-right
    Kasimir looks at us
    Kasimir sits
    wait 0.7
    Kasimir calm: I'll take the first half. Wake me if…
    silence
    Kasimir sleeps
    wait 1
    Kasimir asleep: …
silence

black 1.8: Half past two
sound click
counter becomes 4020
black 1: Click.
sound slow-steps
black 3.5: Pad. Pad. Pad. Pad.
sound blanket
black 1.5: Swish.
Kasimir wakes
Kasimir rises
Nora rises
light
curtain down

the red-pandas area opens
the day brings its present
letter mail_queue comes
Nora will explain open_animals
