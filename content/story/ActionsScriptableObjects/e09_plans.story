# Four people build four different things. Ends the chapter.
curtain up
black 1.5: That evening
Lotte enters at giraffe-house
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
Nora enters at row-a
Emil enters at row-e
Imani enters at row-h
Emil looks at us
camera stands before 4 -9
light
meanwhile Nora walks to house-left
Imani walks to house-right
Nora looks right
Imani looks left
wait 0.5
Nora startled: Good evening! I'm building a shed. For a bicycle.
Emil startled: A greenhouse. For one tomato.
Imani pale: A garage! Four metres high! For flat cars!
Nora calm: And how wide is the tomato?
Emil calm: Two metres eighty.
Imani pale: Two metres eighty! Like my car! What a coincidence!
silence
camera comes nearer to 4 -7.6
number-one becomes work
wait 1.5
Odile stands 2.42 above 3.8 -11.15
CharacterShadowNode characterName Odile
Odile looks at us
camera stands before 4 -5
wait 0.8
Odile innocent: Don't mind me. I'm only adding a larder. For tall jam.
silence
camera stands before 4 -9
Nora looks at us
Nora happy: Nobody asks, nobody answers. We've never been so quick.
silence
black 1.8: That night
sound hammering
black 1.2: Knock. Knock.
black 1: Psst!
black 1: Knock.
black 1.8: Puff. Puff. Puff. Puff.
sound crunch
black 1: Crunch.
CharacterShadowNode characterName Odile, state
Odile enters at cafe
Emil enters at post
Imani enters at lookout
Nora enters at panda-house
valley becomes there
speech becomes valley
night becomes there
Henrik enters at valley-left
Henrik looks left
camera stands before 14.2 -9
light
wait 2.5
black 1.2: Honk.
RemoveCharacterNode characterName Henrik
speech becomes gone
light
wait 1.8
BlackoutScreenNode Duration 0.3
camera stays inside the park
valley becomes gone
night becomes gone
camera stands before 4 -7
light
curtain down

the day brings its present
wait 1
the chapter brings its present
