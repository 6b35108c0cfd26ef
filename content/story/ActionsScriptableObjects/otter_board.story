# Imani jumps: a hand's breadth.
curtain up
BlackoutScreenNode Duration 0.3
Cosima enters at letterbox
Lotte enters at giraffe-house
Leila enters at bench
Paula enters at fountain
otter-board becomes there
Otis enters at board-left
Otis looks right
Nora enters at board-right
Nora looks left
Imani stands 0.32 above -16.6 -0.24
CharacterShadowNode characterName Imani
Imani looks right
camera stands before -16.4 1.5
light
wait 1
Nora calm: It's a hand's breadth, Imani.
silence
wait 1
Imani pale: Measured from where?
silence
wait 1.5
Imani moved: Attention! Three! Two! One!
silence
black 1.2: Splash.
CharacterShadowNode characterName Imani, state
Imani enters at lookout
light
Otis looks right
wait 1.5
Otis happy: No jumping. Seven points.
silence
curtain down
