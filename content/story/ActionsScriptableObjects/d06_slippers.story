# Seven pairs of the same slippers, and an eighth. Ends day 1.
curtain up
BlackoutScreenNode Duration 0.3
Emil enters at post
Odile enters at lookout-left
Imani enters at lookout
Lotte enters at giraffe-house
Paula enters at lawn
Kasimir enters at panda-house
Cosima enters at pool-right
Otis enters at pool-edge
slippers becomes there
Sami enters at slippers-left
Nora enters at path
Leila enters at slippers-right
Leila looks at us
camera stands before 2.1 4.9
light
Sami walks to slippers-mid
Sami looks at us
wait 0.5
Sami thinking: There were slippers in the flour. So I've borrowed everybody's slippers.
Nora startled: They're all the same!
Sami thinking: Same wool, same yellow. Seven people who like to walk quietly at night.
Sami calm: This is my grandmother. Grandma, who knits these?
Leila innocent: No idea. Next, please.
silence
tea-cosy becomes one
camera stands before 3.2 3.6
wait 1.5
Nora startled: And what's that going to be?
Leila innocent: A tea cosy. For one cup.
silence
meanwhile Leila hurries to cafe-far
wait 1
tea-cosy becomes gone
wait 1
Sami looks at us
Sami thinking: Grandma doesn't drink tea.
silence
black 1.8: That night
flour becomes gone
slippers becomes gone
sound click
black 1: Click.
black 2: Pad. Pad. Pad. Puff.
light
curtain down

the day brings its present
letter mail_slippers comes
