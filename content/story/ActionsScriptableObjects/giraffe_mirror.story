# Lotte meets somebody.
curtain up
Nora walks to giraffe-house
Nora happy: A mirror for the second floor. Well, who's that?
silence
wait 2
Lotte happy: Good morning. You have beautiful eyelashes.
curtain down
