# Paula has learned to read first and to eat later.
curtain up
meanwhile camera closes in on 1.2 4
Nora enters at fountain-right
meanwhile Nora hurries to crowd-6
Paula enters at cafe
Paula hurries to crowd-7
Paula looks left
Nora hurries to crowd-6
Nora looks right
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

Paula looks at us
wait 1.5
Paula delighted: I'm not saying anything.
curtain down
