# A board with three pictures crossed out.
curtain up
BlackoutScreenNode Duration 0.3
Nora enters at lawn
Lotte enters at giraffe-house
Leila enters at bench
Paula enters at fountain
otter-rules becomes there
Cosima enters at rules-left
Cosima looks right
Otis enters at rules-front
Otis looks away
camera stands before -8.6 -1.6
light
wait 1.5
Cosima calm: No running. No jumping. No sandwiches.
silence
RemoveCharacterNode characterName Otis
black 1: Splash.
Otis stands 0.42 above -11.6 -1.56
CharacterShadowNode characterName Otis
Otis looks at us
camera stands before -11.2 0.6
light
wait 0.7
Otis happy: I hadn't finished reading.
silence
BlackoutScreenNode Duration 0.3
CharacterShadowNode characterName Otis, state
Otis enters at pool-edge
light
curtain down
