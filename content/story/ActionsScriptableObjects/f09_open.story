# Nora unpacks. Ends the story.
curtain up
BlackoutScreenNode Duration 0.3
camera may look beyond the park
luggage becomes shut
Velmora enters at house-door
Velmora looks at us
Nora enters at photo-5
Sami enters at photo-boy
Nora looks right
Sami looks left
Emil enters at wing-left
Odile enters at wing-left
Bruno enters at wing-left
Cosima enters at wing-left
Kasimir enters at wing-left
Imani enters at wing-right
Henrik enters at wing-right
Leila enters at wing-right
Valentin enters at wing-right
Lotte enters at wing-right
Paula enters at wing-right
camera stands before 4.3 -9, width 6.6
light
wait 1
Nora determined: And now I'm unpacking.
silence
luggage becomes open
wait 1
Sami thinking: Four socks. One brush. Eight contracts.
silence
Paula hurries to front-right
sound crunch
wait 0.8
Paula looks at us
Paula delighted: Eight beginnings, and never an ending. I'm glad I read on.
Nora happy: Photograph! Everybody in front of the house!
silence
meanwhile Paula hurries to photo-goat
meanwhile Nora hurries to photo-3
meanwhile Odile hurries to photo-6
meanwhile Emil hurries to photo-7
meanwhile Imani hurries to photo-8
meanwhile Henrik hurries to photo-9
meanwhile Bruno hurries to photo-2
meanwhile Cosima hurries to photo-1
meanwhile Leila hurries to photo-12
meanwhile Valentin hurries to photo-13
meanwhile Lotte hurries to photo-14
meanwhile Kasimir hurries to photo-sits
# From here on all of them are in the picture; on narrow screens as many as fit.
CameraMoveWithZoomNode x 4.55, y -7.4, zoomValue 1.02, width 8.3
wait 1.6
Kasimir sits
Odile looks at us
Emil looks at us
Imani looks at us
Henrik looks at us
Nora looks right
wait 1.5
Nora calm: You're standing in front of her.
Emil startled: Force of habit. Kind regards.
silence
meanwhile Odile walks to photo-4
meanwhile Emil walks to photo-5
meanwhile Imani walks to photo-10
Henrik walks to photo-11
Odile looks away
Emil looks away
Imani looks away
Henrik looks away
Bruno looks away
Cosima looks away
Leila looks away
Valentin looks away
Nora looks away
wait 1.3
Sami looks away
wait 0.7
Sami looks at us
Sami thinking: Now we're all in the picture. So who's taking it?
silence
Emil looks at us
wait 0.3
Henrik looks at us
wait 0.3
Odile looks at us
wait 0.3
Leila looks at us
wait 0.3
Bruno looks at us
wait 0.2
Imani looks at us
wait 0.2
Cosima looks at us
Valentin looks at us
wait 0.3
Nora looks at us
wait 1
Emil happy: I once asked whom Nora was talking to. Dear help, would you be so kind?
Nora happy: Good hands. Good taste. What do you say to them?
Nora happy asks
  - "Smile, please!"
    photo = 1
    Kasimir stern: I am smiling.
  - "Stay as you are!"
    photo = 2
    Kasimir calm: That's what I do.
silence
wait 2
Lotte happy: Velmora? An elephant, I think.
silence
wait 0.5
luggage becomes duck
sound click
black 1.5: Click.
tomato-row becomes there
fallen becomes up
Express enters at rest
camera stands before 4.6 -9, width 8.3
light
wait 1.5
Nora startled: There's somebody in my suitcase.
Kasimir happy: One elephant. No incidents. One duck.
silence
camera stands before 4.6 -7
camera stays inside the park
curtain down

the day brings its present
wait 1
the chapter brings its present
UnlockAchievementNode achievementId RestoreLocation3
letter mail_button comes
letter mail_help comes
