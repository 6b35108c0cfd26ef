# Each look that the shop sells: its building tries it on, and the player is asked.
the look is tried on
