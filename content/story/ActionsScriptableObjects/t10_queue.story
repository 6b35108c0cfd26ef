# Sami, and a bench that he may try out.
curtain up
black 2: The next morning
blanket becomes there
suitcase becomes gone
Nora enters at blanket
Nora sits
if shift = 1
  fruit becomes one
if shift = 2
  fruit becomes two
  Kasimir enters at blanket-2
  Kasimir sits
camera closes in on -2.6 2.6
light
wait 0.8
sound yawn
wait 0.8
Nora rises
Nora walks to gate
Nora looks at us
if shift = 1
  Nora startled: Somebody covered me up. And left me an apple.
if shift = 2
  meanwhile Kasimir walks to gate-right
  Nora startled: Somebody covered us up. And left two apples. One each.
silence

Sami enters at road
Sami walks to threshold
Sami looks right
camera closes in on -2.6 4.6
Nora looks left
wait 0.5
Sami calm: Good morning. Please carry on. I'm queueing.
Nora calm: We open this afternoon. How long have you been here?
Sami calm: I'm nine. My grandmother kept my place until I was born.
Nora startled: And how long is the queue?
silence
Sami looks away
wait 1
Sami looks at us
wait 0.3
Sami happy: One. But I'm first.
silence

bench becomes new
meanwhile camera closes in on 0.8 4
Sami walks to bench
Sami sits
Sami looks at us
wait 1
Sami thinking: Three things. Good bench. Huge blanket. And who delivers apples at night?
silence
Sami rises
blanket becomes gone
fruit becomes gone
suitcase becomes there
curtain down
