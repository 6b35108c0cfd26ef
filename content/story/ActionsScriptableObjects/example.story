# How a scene is written: copy this.
curtain up
Nora happy: A gate can look like anything, as long as it opens. You choose.
Kasimir calm: One a night. Always polite.
Nora calm: What do we write on the sign?
Nora calm asks
  - "10 minutes."
    sign = 1
    Nora determined: Ten. Somebody has to start with ten again.
  - "11 minutes."
    sign = 2
    Nora calm: Eleven. But I'll run as if it said ten.
if sign = 1
  Kasimir hopeful: Ten.
silence
curtain down
