# A season begins. Who had one before needs no words.
Nora explains season_ticket
