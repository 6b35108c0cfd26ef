#include "ui/windows/UnaskedWindows.h"

#include "tests/flow/WholeGame.h"

namespace ui {

class Unasked : public flow::WholeGame {
protected:
    void Ask() {
        UnaskedWindows::Add([this] { ++asked; });
    }
    int asked = 0;
};

TEST_F(Unasked, WaitForTheNextReturnAfterTwoWindows) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Do("reach 21\nwait 2\nskip\ntaught\nopen MailPopup\n");
    Ask();
    game.Wait(3);
    EXPECT_EQ(asked, 0);  // over no other
    Do("key Escape\nwait 3\n");
    EXPECT_EQ(asked, 1);

    Do("open MailPopup\nwait 1\nkey Escape\nwait 1\n");
    Ask();
    game.Wait(10);
    EXPECT_EQ(asked, 1);
    Do("press level\nsee TasksForLevel\npress TasksForLevel/panel/start\nsee TaskPanel\nwait "
       "6\nwin\n"
       "see LevelComplete\npress LevelComplete/panel/buttons/continue\nsee GameUI\nwait 3\n");
    EXPECT_EQ(asked, 2);
}

}  // namespace ui
