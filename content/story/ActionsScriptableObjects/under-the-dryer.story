# The first six customers sit under their hoods, and Odile keeps the book.
curtain up
Odile calm: Please don't open before time.
silence
curtain down
