# The first coffee, then a hum.
curtain up
meanwhile Nora walks to cafe-left
meanwhile Paula walks to cafe-right
meanwhile camera closes in on 4 3.6
Odile walks to cafe
Odile looks at us
Odile happy: Curtain in one minute, and no scenery yet! Which shall it be?
silence
cafe gets a new look

camera closes in on 4 3.6
Nora looks right
Odile looks left
Odile happy: Well? The coffee is just as it was eleven years ago!
silence
wait 1.2
Nora calm: It's terrible.
Odile happy: Just as it was!
silence

wait 1
sound hum
meanwhile the ground shakes
wait 2
Nora startled: Is that the coffee machine?
Odile innocent: That is… Wednesday. On Wednesday nights I water the garden.
Nora startled: In the dark?
Odile innocent: I have very shy flowers.
silence

meanwhile Odile hurries to road
wait 1
sound hum
wait 2
Paula looks at us
Paula delighted: That voice again. No words. And not one too many.
curtain down
