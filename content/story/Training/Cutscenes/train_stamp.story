# Kasimir has learned to stamp tickets.
curtain up
meanwhile camera closes in on -1.6 5
Kasimir enters at gate-1
Kasimir hurries to counter
Kasimir sits
Kasimir looks at us
sound stamp
Kasimir stern: Ticket. Valid.
sound stamp
Kasimir stern: Toast. Valid until lunch.
sound stamp
Kasimir stern: Duck, without a ticket. Now she has one.
sound stamp
Kasimir calm: Visitor, asleep. Do not fold.
silence

Emil hurries to gate
Emil looks right
Emil calm: Dear Kasimir, with reference to the ink…
silence
sound stamp
wait 1.5
Emil happy: Now I could be delivered!
curtain down
