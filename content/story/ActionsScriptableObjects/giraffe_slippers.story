# Emil delivers to the ground floor.
curtain up
meanwhile camera stands before -12.6 -8
Lotte enters at giraffe-house
Emil enters at lawn
Emil hurries to giraffe-house-left
Emil looks right
Emil calm: Four slippers. Addressed to the feet, ground floor.
Emil happy: The head receives a copy.
curtain down
