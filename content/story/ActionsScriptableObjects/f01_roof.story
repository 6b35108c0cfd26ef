# Imani on the roof. Begins by itself.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Odile enters at cafe
Paula enters at lawn
Sami enters at pond
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
Leila enters at balloons-left
Bruno enters at shore
Valentin enters at salon-left
Babette enters at salon-front
camera may look beyond the park
Nora enters at house-left
Imani enters at house-right
Lotte enters at lotte-behind
Nora looks right
Imani looks left
Lotte looks left
camera closes in on 4.4 -9
light
wait 1
Nora startled: Yesterday there were two walls. Today there are four!
Imani pale: I know nothing! I was asleep! With a hammer!
Nora calm: Two walls are half a house. And four…
silence
wait 1.5
Nora looks at us
Nora startled: I've never got this far. What comes after four walls?
Imani pale: The roof. Up there. For others.
silence
Imani looks left
wait 0.6
Imani looks right
wait 0.6
Imani looks at us
wait 0.5
Imani moved: Attention! Eyes shut! Three! Two! One!
silence
black 0.8: Three.
black 0.8: Two.
black 1.2: One.
camera stays inside the park
Imani stands 4.56 above 5.44 -11.15
CharacterShadowNode characterName Imani
Imani looks at us
camera closes in on 4.4 -0.6
light
wait 1.5
Imani happy: One can see the pond from here! And the road! And the bus!
Imani looks left
Imani pale: A man's getting off. With a pile of paper. He's just standing there.
Nora calm: What does he look like?
Imani moved: Like somebody who once said to me: hold her for a moment.
silence
wait 0.5
BlackoutScreenNode Duration 0.5
CharacterShadowNode characterName Imani, state
Imani enters at lookout
Lotte enters at giraffe-house
light
curtain down
