# The whole town looks at the clock.
curtain up
gate is ready
meanwhile camera closes in on -2.6 4.4
meanwhile the town lines up at row
wait 0.8
Nora enters at road
Kasimir enters at road
meanwhile Kasimir walks to gate-1
Nora walks to gate
Nora looks at us
Kasimir looks at us
wait 0.7
if sign = 1
  Emil moved: Nine minutes and fifty-eight seconds.
if sign = 2
  Emil moved: One minute and two seconds early.
silence

Emil looks right
Odile looks right
Paula looks left
Sami looks left
wait 0.8
camera stands before -4 3.6
slowly camera shows -0.4 3.6
wait 0.5
camera closes in on -2.6 4.4
Nora startled: What is it? I only went for a tin opener.
Odile moved: You came…
Nora happy: …back. Yes.
silence
wait 1
Kasimir happy: I have seen the shop. The door has a bell.
silence
notice becomes gone
curtain down
if away = 2
  Nora explains open_business
away = 0
