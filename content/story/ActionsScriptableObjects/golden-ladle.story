# The first cup of teams begins. Who had one before needs no words, nor does who has no team yet.
teams are shown golden_ladle
