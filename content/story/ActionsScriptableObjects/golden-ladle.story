# The first cup of teams begins. Who had one before needs no words.
Nora explains golden_ladle
