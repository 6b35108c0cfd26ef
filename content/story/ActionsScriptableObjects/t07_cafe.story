# The first coffee, then a hum.
curtain up
meanwhile Nora walks to cafe
Odile walks to cafe
Nora happy: Violet, straw or apples: it's your café too. What shall it look like?
silence
cafe gets a new look

Odile happy: Well? The coffee is just as it was eleven years ago!
Nora calm: It's terrible.
Odile happy: Just as it was!
silence

wait 1
meanwhile the ground shakes
sound hum
wait 2
Nora startled: Is that the coffee machine?
Odile innocent: That is… Wednesday. On Wednesday nights I water the garden.
Nora startled: In the dark?
Odile innocent: I have very shy flowers.
silence

meanwhile Odile walks to road, Speed 2.5
wait 1
sound hum
wait 2
Paula delighted: That voice again. No words. And not one too many.
curtain down
