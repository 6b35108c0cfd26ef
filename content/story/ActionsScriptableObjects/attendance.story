# Kasimir calls the roll, on the second day that the player comes. One name is hard to read.
curtain up
BuildingProgressNode BuildingName Board, ProgressSkin there
camera comes nearer to -3.4 -3.4
Kasimir hurries to gate-5
Kasimir looks at us
Kasimir stern: Attendance. Kasimir.
Kasimir calm: Present.
Kasimir stern: One visitor, polite.
Kasimir calm: Was here. Never missed a night.
Kasimir stern: And one name that's hard to read.
Nora happy: He has put up a list. You're on it!
Kasimir hopeful: It says "you".
silence
curtain down
OpenWindowNode NameId DailyBonusPopup, InQueue
