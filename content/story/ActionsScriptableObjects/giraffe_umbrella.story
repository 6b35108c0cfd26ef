# An umbrella that somebody has to open.
curtain up
meanwhile Imani walks to lawn
Nora walks to giraffe-house
Nora calm: The umbrella is in place. Now somebody has to open it. Four metres up.
Imani pale: It will not rain! That is an order!
silence
sound drip
wait 1.5
Lotte calm: It started a while ago.
curtain down
