# Kasimir reports the duck.
curtain up
Kasimir calm: Eleven years. No incidents and one duck.
Kasimir calm: She is behind a bush. I don't yet know which.
Nora calm: Then we'll take them in order.
silence
curtain down
