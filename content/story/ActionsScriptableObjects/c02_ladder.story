# Somebody brings back the giraffe, and calls it a ladder.
curtain up
meanwhile camera comes nearer to -0.6 7.4
meanwhile Odile walks to cafe
sound siren
Lotte enters at road
Imani enters at road
meanwhile Lotte walks to behind-chief
meanwhile Nora hurries to gate-1
Imani walks to gate-right
Nora hurries to gate-1
Imani looks left
Nora looks right
wait 0.5
Imani stern: Attention! One bench, flat! Who was it? Three, two, one!
Nora calm: Good morning. There's a giraffe behind you.
Imani stern: That is no giraffe. That is our ladder.
Nora happy: Your ladder has beautiful eyelashes.
Lotte calm: Good morning.
Imani stern: A man said: hold her for a moment. So I'm holding her!
Nora calm: And who climbs up there when there's a fire?
Imani pale: Others.
Lotte happy: The eyelashes? Thank you. From my mother.
silence

Imani walks to gate
if sign = 1
  Imani happy: So you're the one who wrote ten on the sign. And came back! Respect!
if sign = 2
  Imani happy: So you're the one who came back early. Respect!
silence
curtain down
