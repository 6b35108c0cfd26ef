# Nora reads a sign and waits for ten minutes. Begins by itself.
curtain up
gateway is closed
Kasimir enters at gate-1
Kasimir sits
Nora enters at road
suitcase becomes there
camera follows Nora
Nora walks to gate-right
Nora looks left
camera stands before -2.5 6.2
wait 1.5
camera closes in on -2.3 4.6
Nora happy: "Keeper wanted. Start at once. Bring a hat." Here I am. Here's the hat.
Kasimir calm: The park is closed.
Nora calm: "Back in 10 minutes." Good. Then I'll wait.
silence

wait 0.5
Nora sits
wait 1.5
black 2: Ten minutes later
light
wait 1.5
Nora startled: There's moss on this sign. Moss doesn't grow in ten minutes.
Kasimir calm: Eleven years. No incidents. One duck.
silence

wait 1
Nora rises
Nora looks at us
wait 0.5
Nora happy: This gate needs hands. And hands need lunch. Can you lay a picnic?
curtain down
