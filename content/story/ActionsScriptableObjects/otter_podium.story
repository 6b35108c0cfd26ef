# Three steps, and each of them says 1.
curtain up
BlackoutScreenNode Duration 0.3
Nora enters at lawn
Lotte enters at giraffe-house-left
Leila enters at bench
Paula enters at fountain
otter-podium becomes there
Otis stands 0.62 above -9.7 -6.2
CharacterShadowNode characterName Otis
Otis looks right
Cosima enters at podium-right
Cosima looks left
Sami enters at podium-left
Sami looks right
camera stands before -9.2 -3.6
light
wait 1.5
Sami startled: All of them say one!
Cosima calm: They hold hands when they swim. So they always arrive together.
silence
wait 0.7
Sami stands 0.88 above -9.05 -6.22
CharacterShadowNode characterName Sami
Sami looks at us
wait 1.5
Sami happy: So one can be first and have company.
silence
BlackoutScreenNode Duration 0.3
CharacterShadowNode characterName Sami, state
CharacterShadowNode characterName Otis, state
Sami enters at podium-left
Otis enters at pool-edge
light
curtain down
