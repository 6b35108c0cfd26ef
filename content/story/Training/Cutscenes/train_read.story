# Paula has learned to read first and to eat later.
curtain up
meanwhile Nora walks to fountain
Paula walks to bench
Nora calm: First you read it, Paula. Then you eat it. It's a crime novel.
silence

black 2: Three hundred pages later
light
Paula calm: A duke, a cook, a very small train. I have my suspicions.
silence
sound crunch
wait 1
Nora startled: The whole book is still there! Only the last page is missing. Who did it?
silence

camera follows Paula
wait 1.5
Paula delighted: I'm not saying anything.
curtain down
