# The counter tells on somebody. Ends the chapter.
curtain up
everybody lines up at gate
Nora looks at us
Nora happy: That was us, you know. You, me and a great many lunches.
silence

Sami walks to counter
sound click
Nora happy: Velmora is open! Sami, you are visitor number one.
silence
camera shows gate
wait 1
Sami thinking: It says 4,021.
Nora calm: It's an old counter.
Sami thinking: Grandma sold the tickets. She set it to zero every evening. On the last one, too.
Sami startled: That was 4,020 nights ago. I worked it out. Twice.
Nora startled: One visitor a night. In a closed park. Who was it?
silence

Emil looks away
wait 0.5
Odile looks away
wait 1
Emil startled: The wind.
Odile innocent: A small wind.
Kasimir calm: Nobody ever asks me.
silence

camera shows 0 2
wait 1
black 3: That night
sound click
wait 1
sound hum
wait 2
sound creak
wait 4
light
curtain down

the day brings its present
wait 1
the chapter brings its present
