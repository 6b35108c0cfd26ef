# The new gate, a counter, a box of apple cores.
curtain up
meanwhile Nora walks to gate
Kasimir walks to counter
Kasimir sits
Nora looks away
Nora happy: A gate can look like anything, as long as it opens. You choose.
silence
gate gets a new look

camera shows gate
Nora calm: It clicks when somebody pays. 4,018 visitors. Not bad for such a small park.
Kasimir calm: One a night. Always polite.
Nora happy: And the cash box is full to the top!
Nora startled: Of apple cores.
Kasimir calm: Exact change.
silence

meanwhile Emil walks to path
Nora calm: Emil, the park is called Velmora. Who was that?
Emil startled: A pear. An old kind of pear. Very small.
curtain down
