# Emil delivers to the ground floor.
curtain up
Emil walks to giraffe-house
Emil calm: Four slippers. Addressed to the feet, ground floor.
Emil happy: The head receives a copy.
curtain down
