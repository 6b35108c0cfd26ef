# A large empty plot, and a tortoise in a hurry.
curtain up
BlackoutScreenNode Duration 0.3
Odile enters at cafe
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Kasimir enters at panda-house
Sami enters at plot-left
Nora enters at plot-8
Emil enters at plot-4
Emil looks left
Nora looks right
Express enters at plot-5
camera stands before 4 -7.1
light
meanwhile slowly Express walks to plot-6
Sami walks to plot-2
Sami looks at us
Sami thinking: Twenty-two steps across. No bed, no window, no crumbs.
Nora calm: Emil, who used to live at number one?
Emil startled: A beetle. He liked to spread out.
silence
Emil walks to plot-3
Emil looks at us
wait 0.3
RemoveCharacterNode characterName Express
wait 1
Emil calm: Every morning she sets off for this post. Every evening I carry her back.
Nora happy: And why is a tortoise called Express?
Emil moved: Henrik put her in my hand, said "Express", and ran. I never saw him again.
Sami thinking: She gets further every day. By one step. Five are missing, so she'll be here on Friday.
Emil calm: On Friday I shall carry her back as well. Kind regards.
silence
curtain down
