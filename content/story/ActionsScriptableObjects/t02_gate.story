# The new gate, a counter, a box of apple cores.
curtain up
meanwhile Kasimir walks to gate-1
meanwhile Emil walks to letterbox
meanwhile camera closes in on -2 4.6
Nora walks to gate-right
Nora looks away
Nora happy: A gate can look like anything, as long as it opens. You choose.
silence
old-sign becomes gone
gate gets a new look

meanwhile Kasimir sits
camera closes in on -0.8 4.4
Nora walks to counter
Nora looks right
counter becomes 4018
camera stands before -0.4 6.6
sound click
wait 1.2
Nora calm: It clicks when somebody pays. 4,018 visitors. Not bad for such a small park.
silence
camera closes in on -0.8 4.4
Kasimir calm: One a night. Always polite.
Nora happy: And the cash box is full to the top!
silence
wait 1.2
Nora startled: Of apple cores.
Kasimir calm: Exact change.
silence

Emil walks to gate
Nora looks left
Nora calm: Emil, the park is called Velmora. Who was that?
silence
Emil looks away
wait 1.2
Emil startled: A pear. An old kind of pear. Very small.
curtain down
