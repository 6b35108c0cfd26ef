# A shift ends after eleven years. Ends day 2.
curtain up
Nora walks to panda-house
Nora happy: Kasimir's house. He'll never ask for a colour. So you must.
silence
panda-house gets a new look

camera follows Kasimir
Nora walks to gate-2
Nora sits
Nora calm: Kasimir. I'm the keeper now, so I'm the one who may say this.
Nora calm: Your shift is over. Thank you for watching the gate.
Kasimir hopeful: And who takes over?
silence
wait 1
Nora looks left
wait 1
Nora looks at us
Nora calm: He won't leave until he knows who takes over. What do we tell him?
Nora calm asks
  - "Nora does."
    shift = 1
    silence
    Kasimir rises
    Kasimir walks to panda-house
    Kasimir looks at us
    wait 1
    Kasimir walks to gate-2
    Nora walks to gate-3
    Kasimir calm: There. That's the right spot. Good night.
  - "Both of you."
    shift = 2
    silence
    Kasimir walks to gate-3
    Kasimir sits
    Kasimir calm: I'll take the first half. Wake me if…
    Kasimir asleep: …
silence

the red-pandas area opens
black 3: Half past two
sound click
wait 1
sound slow-steps
wait 4
sound blanket
wait 2
light
curtain down

the day brings its present
