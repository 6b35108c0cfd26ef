# Closing time. The area has all that it wished for.
curtain up
BlackoutScreenNode Duration 0.3
Nora enters at lawn
Lotte enters at giraffe-house
Leila enters at bench
Paula enters at fountain
Otis stands 0.42 above -11.8 -1.56
CharacterShadowNode characterName Otis
Otis looks at us
Cosima enters at pool-watch
Cosima looks left
camera closes in on -11.8 0.6
light
wait 1
Cosima calm: Closing time! Everybody out!
Otis calm: I'm not in. I'm on top.
silence
wait 1
black 2: An hour later
RemoveCharacterNode characterName Cosima
cap becomes there
light
wait 1.5
Cosima happy: Under water I can't hear a thing. This time it's true.
silence
BlackoutScreenNode Duration 0.3
cap becomes gone
CharacterShadowNode characterName Otis, state
Cosima enters at pool-right
Otis enters at pool-edge
light
curtain down
