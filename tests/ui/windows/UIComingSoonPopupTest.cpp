#include "ui/windows/UIComingSoonPopup.h"

#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace ui {

class ComingSoon : public levelscreen::DrawnLevel {};

TEST_F(ComingSoon, EachNoteStaysForItsOwnTime) {
    auto& note = *Window<UIComingSoonPopup>();
    note.SetData("one").OpenWindow();
    Wait(1.5f);
    note.CloseWindow();
    Wait(0.4f);
    note.SetData("two").OpenWindow();
    Wait(1.5f);  // the first one's time would be over
    EXPECT_TRUE(note.IsWindowVisible());
    Wait(1);
    EXPECT_FALSE(note.IsWindowVisible());
}

}  // namespace ui
