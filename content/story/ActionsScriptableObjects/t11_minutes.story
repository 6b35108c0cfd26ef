# Nora leaves for ten minutes. Played when the quest starts; t11_minutes-back when its time is over.
curtain up
tins becomes there
meanwhile camera closes in on -2.1 3.6
everybody lines up at crowd
Nora looks at us
Nora happy: Forty tins of peaches for the opening! And no tin opener. I'll run to the shop.
Odile startled: Don't say it.
Nora calm: I'll be back in ten minutes.
silence
wait 2
sound spoon
wait 1.5
Emil startled: Say eleven. I beg you. Kind regards.
silence
Nora looks at us
Nora calm: What do we write on the sign?
Nora calm asks
  - "10 minutes."
    sign = 1
    notice becomes 10
    Nora determined: Ten. Somebody has to start with ten again.
  - "11 minutes."
    sign = 2
    notice becomes 11
    Nora calm: Eleven. But I'll run as if it said ten.
silence

Kasimir walks to gate-1
Kasimir sits
Kasimir looks at us
wait 1.5
Nora looks left
wait 1
Nora calm: No, Kasimir. This time you're coming along.
silence
Kasimir rises
meanwhile Nora leaves by road
Kasimir leaves by road
away = 1
wait 1.5
gate takes its time
curtain down
