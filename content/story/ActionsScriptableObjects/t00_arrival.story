# Nora reads a sign and waits for ten minutes. Begins by itself.
curtain up
gateway is closed
Kasimir enters at gate-1
Kasimir sits
Nora enters at fence
suitcase becomes there
camera closes in on -2.3 4.6
Nora walks to gate-right
Nora looks left
Nora happy: "Keeper wanted. Start at once. Bring a hat." Here I am. Here's the hat.
Kasimir calm: The park is closed.
Nora calm: "Back in 10 minutes." Good. Then I'll wait.
silence

Nora sits
wait 0.8
black 1.4: Ten minutes later
light
wait 0.6
Nora startled: There's moss on this sign. Moss doesn't grow in ten minutes.
Kasimir calm: Eleven years. No incidents. One duck.
silence

Nora rises
Nora looks at us
wait 0.4
Nora happy: This gate needs hands. And hands need lunch. Can you lay a picnic?
silence
# From here on the whole gate is seen, roof and all.
camera shows -1.4 5.4
curtain down
