# Each animal that the shop sells: it comes into the park, and the player is asked.
the animal comes to path
camera shows -1.6 3.2
the animal asks whether it may stay
