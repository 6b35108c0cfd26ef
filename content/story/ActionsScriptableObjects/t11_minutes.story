# Nora leaves for ten minutes. Played when the quest starts; t11_minutes-back when its time is over.
curtain up
everybody lines up at gate
Nora happy: Forty tins of peaches for the opening! And no tin opener. I'll run to the shop.
Odile startled: Don't say it.
Nora calm: I'll be back in ten minutes.
silence
wait 1.5
sound spoon
wait 1
Emil startled: Say eleven. I beg you. Kind regards.
Nora calm: What do we write on the sign?
Nora calm asks
  - "10 minutes."
    sign = 1
    Nora determined: Ten. Somebody has to start with ten again.
  - "11 minutes."
    sign = 2
    Nora calm: Eleven. But I'll run as if it said ten.
silence

Kasimir walks to gate
Kasimir sits
wait 1
Nora calm: No, Kasimir. This time you're coming along.
silence
Kasimir rises
meanwhile Kasimir leaves by road
Nora leaves by road
wait 2
gate takes its time
curtain down
