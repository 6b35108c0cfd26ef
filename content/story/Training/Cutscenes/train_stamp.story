# Kasimir has learned to stamp tickets.
curtain up
camera follows Kasimir
Kasimir walks to counter
Kasimir sits
sound stamp
Kasimir stern: Ticket. Valid.
sound stamp
Kasimir stern: Toast. Valid until lunch.
sound stamp
Kasimir stern: Duck, without a ticket. Now she has one.
sound stamp
Kasimir calm: Visitor, asleep. Do not fold.
silence

Emil walks to gate
Emil calm: Dear Kasimir, with reference to the ink…
silence
sound stamp
wait 1.5
Emil happy: Now I could be delivered!
curtain down
