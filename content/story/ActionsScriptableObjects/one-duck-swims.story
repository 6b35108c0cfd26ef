# ... and closes the file.
curtain up
Kasimir calm: The duck has reached the pond. It's in the report.
silence
curtain down
