# The new gate, a counter, a box of apple cores.
curtain up
meanwhile Kasimir walks to gate-1
meanwhile camera closes in on -2 4.6
Nora walks to gate-right
Nora looks away
Nora happy: A gate can look like anything, as long as it opens. You choose.
silence
old-sign becomes gone
gate gets a new look

meanwhile Kasimir sits
meanwhile camera closes in on -0.8 4.4
Nora walks to counter
counter becomes 4018
sound click
Nora looks right
wait 1
Nora calm: It clicks when somebody pays. 4,018 visitors. Not bad for such a small park.
Kasimir calm: One a night. Always polite.
Nora happy: And the cash box is full to the top!
silence
wait 1.2
Nora startled: Of apple cores.
Kasimir calm: Exact change.
silence

Emil walks to gate-right
Nora looks left
Nora calm: Emil, the park is called Velmora. Who was that?
silence
Emil looks away
wait 1.2
Emil startled: A pear. An old kind of pear. Very small.
curtain down
