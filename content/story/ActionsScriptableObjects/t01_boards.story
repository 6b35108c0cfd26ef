# The boards hang on hooks, like coats.
curtain up
meanwhile camera closes in on -2.6 4.6
Nora hurries to gate-right
Nora looks left
sound boards
gate becomes work
gateway is open
wait 0.7
Emil enters at road
Emil hurries to threshold
Emil looks right
Emil shows exclamation
wait 0.5
Nora startled: These boards aren't nailed on. They hang on hooks, like coats.
Emil startled: Dear Madam, the park is closed. Yours faithfully, Emil, the post.
Nora calm: I'm the new keeper. Somebody here gave me the job. Here's the letter.
Emil startled: A letter. I see. What… beautiful handwriting.
Nora calm: And the sign says: back in ten min…
Emil startled: Please! In this town we say nine. Or eleven.
silence

Nora looks at us
wait 1
Nora calm: Nine or eleven. Will you remember that?
Emil calm: May I ask whom you are talking to?
Nora happy: My help. Good hands, good taste.
silence

Emil walks to gate
Emil looks at us
wait 1.2
Emil happy: Delighted. The small gentleman is Kasimir. He is on duty.
curtain down
letter mail_welcome comes
Nora explains first_letter
