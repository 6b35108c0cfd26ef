# A garden shed full of answers.
curtain up
meanwhile camera closes in on -10 5
meanwhile Emil walks to post-left
Nora walks to post-right
Nora looks left
Emil walks to post-left
sound key
post becomes work
wait 1.2
Nora looks left
Emil looks right
Nora startled: Emil. This shed is full of paper up to the roof.
Emil calm: Copies. One keeps a copy of every answer. Volume one to forty.
Nora calm: And what do people write to an animal park that is closed?
Emil moved: They ask how everyone is. I always wrote: well. Kind regards.
silence

Paula walks to post
wait 1
Paula delighted: Forty volumes. Leave me alone with them until Monday.
Emil startled: Madam! Those are originals of copies!
curtain down
