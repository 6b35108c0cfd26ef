# Sami, and a bench that he may try out.
curtain up
camera shows gate
wait 1.5
sound yawn
wait 1
Nora looks at us
if shift = 1
  Nora startled: Somebody covered me up. And left me an apple.
if shift = 2
  Nora startled: Somebody covered us up. And left two apples. One each.
silence

Sami enters at road
camera follows Sami
Sami calm: Good morning. Please carry on. I'm queueing.
Nora calm: We open this afternoon. How long have you been here?
Sami calm: I'm nine. My grandmother kept my place until I was born.
Nora startled: And how long is the queue?
Sami happy: One. But I'm first.
silence

Sami walks to bench
Sami sits
Sami thinking: Three things. Good bench. Huge blanket. And who delivers apples at night?
silence
Sami rises
curtain down
