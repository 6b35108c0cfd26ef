# An umbrella that somebody has to open.
curtain up
meanwhile camera closes in on -11.2 -6.8
Lotte enters at giraffe-house
Imani enters at lawn
meanwhile Imani hurries to giraffe-house-right
wait 0.6
umbrella becomes there
Nora enters at lawn
Nora hurries to giraffe-house-left
Nora looks right
Imani looks left
Nora calm: The umbrella is in place. Now somebody has to open it. Four metres up.
Imani pale: It will not rain! That is an order!
silence
sound drip
wait 1.5
Lotte calm: It started a while ago.
curtain down
