# The boards hang on hooks, like coats.
curtain up
camera shows gate
meanwhile Nora walks to gate
sound boards
gate becomes work
Emil enters at road
Emil walks to gate-2
wait 0.5
Nora startled: These boards aren't nailed on. They hang on hooks, like coats.
Emil startled: Dear Madam, the park is closed. Yours faithfully, Emil, the post.
Nora calm: I'm the new keeper. Somebody here gave me the job. Here's the letter.
Emil startled: A letter. I see. What… beautiful handwriting.
Nora calm: And the sign says: back in ten min…
Emil startled: Please! In this town we say nine. Or eleven.
silence

Nora looks at us
wait 0.5
Nora calm: Nine or eleven. Will you remember that?
Emil calm: May I ask whom you are talking to?
Nora happy: My help. Good hands, good taste.
silence

Emil looks at us
wait 1
Emil happy: Delighted. The small gentleman is Kasimir. He is on duty.
curtain down
