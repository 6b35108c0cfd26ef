# The whole town looks at the clock.
curtain up
gate is ready
the town lines up at gate
wait 1
Nora enters at road
Kasimir enters at road
meanwhile Kasimir walks to gate-2
Nora walks to gate-1
if sign = 1
  Emil moved: Nine minutes and fifty-eight seconds.
if sign = 2
  Emil moved: One minute and two seconds early.
silence

camera follows Emil
camera follows Sami
Nora startled: What is it? I only went for a tin opener.
Odile moved: You came…
Nora happy: …back. Yes.
Kasimir happy: I have seen the shop. The door has a bell.
silence
curtain down
