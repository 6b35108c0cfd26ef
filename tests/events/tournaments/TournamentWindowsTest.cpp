#include <deque>

#include "core/util/ChangingValue.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/tournaments/ILevelPoints.h"
#include "events/tournaments/windows/UITournamentPopup.h"
#include "tests/events/EventsInGame.h"

namespace events {

// A table of which one hears when the test wants it.
class TableOfTest : public TournamentPart {
    REFLECTED(TournamentPart)
    static inline std::deque<BoardCallback> asked;

    void GetLeaderBoard(BoardCallback callback) override { asked.push_back(std::move(callback)); }
    static void Answer(const std::string& best) {
        TournamentLeaderBoardData board;
        board.list.resize(2);
        board.list[0].name = best;
        board.list[1].mine = true;
        Answer(&board);
    }
    static void Answer(const TournamentLeaderBoardData* board) {
        const BoardCallback callback = std::move(asked.front());
        asked.pop_front();
        callback(board);
    }
};

class PointsOfTest : public CoreTaskLogicEventPart, public ILevelPoints {
    REFLECTED(CoreTaskLogicEventPart)
    void OnInit() override {}
    const core::ChangingValue<int>& CurrentScores() const override { return points; }
    engine::Vec3 SlotPosition() const override { return {}; }

    core::ChangingValue<int> points{0};
};

FIELDS(TableOfTest)
FIELDS(PointsOfTest)

class TournamentWindows : public EventsInGame {
protected:
    TournamentWindows() { TableOfTest::asked.clear(); }

    UITournamentPopup& Open(SpecialEventItem& event) {
        UIEventWindow* window = event.FindPopup("TournamentsPopup", CompositeEventItem::Own::Yes);
        window->OpenWindow();
        return dynamic_cast<UITournamentPopup&>(*window);
    }
    static std::string Seen(const UITournamentPopup& popup) {
        const LeaderBoardScrollView& list = *popup.leaderBoard;
        return list.users->scrollrect->Object().IsOn()
                   ? list.users->GetLeaderBoard().list.front().name
               : list.waiting->IsOn() ? "waiting"
                                      : "offline";
    }
};

TEST_F(TournamentWindows, ShowTheTableWhoseTabIsOpen) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& lunch =
        Run("Lunch", "  parts\n    - TableOfTest type day\n    - TableOfTest type week\n",
            "TournamentEventItem");
    UITournamentPopup& popup = Open(lunch);
    EXPECT_EQ(Seen(popup), "waiting");
    popup.OpenTab(1);
    TableOfTest::Answer("Ida");  // late, and nobody looks any more
    EXPECT_EQ(Seen(popup), "waiting");
    TableOfTest::Answer("Olga");
    EXPECT_EQ(Seen(popup), "Olga");
    popup.OpenTab(0);
    TableOfTest::Answer("Ida");
    EXPECT_EQ(Seen(popup), "Ida");

    // More points: what one sees stays until there is news.
    lunch.GetPart<TournamentPart>()->Scores += 55;
    lunch.OnUpdateEvent();
    lunch.OnUpdateEvent();
    ASSERT_EQ(TableOfTest::asked.size(), 1);
    TableOfTest::Answer(nullptr);
    EXPECT_EQ(Seen(popup), "Ida");

    popup.CloseWindow();
    game.Wait(1);
    popup.OpenWindow();
    TableOfTest::Answer(nullptr);
    EXPECT_EQ(Seen(popup), "offline");
}

TEST_F(TournamentWindows, ShowWhatALevelBringsAndWhatIsLostWithIt) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& lunch =
        Run("Lunch",
            "  parts\n    - PointsOfTest\n    - TableOfTest type day\n    - UIEventPart\n"
            "      m_Parts\n"
            "        - m_WindowId Match3Window, m_RootId points, m_Active no,"
            " m_Windows events:parts/LongWeekendPoints\n"
            "        - m_WindowId TimeUp QuitMatch3PopUp, m_RootId beside, m_AutoOpen, m_AutoClose,"
            " m_Windows events:parts/LongWeekendLost\n",
            "TournamentEventItem");
    core::ChangingValue<int>& points = lunch.GetPart<PointsOfTest>()->points;
    auto window = [](const char* name) -> ui::UIBaseWindow& {
        return *ui::UIMainController::Instance()->GetWindow(name);
    };
    auto number = [&](const char* name) {
        return window(name).Object().FindByName("points")->Need<engine::Label>().text;
    };
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
    ASSERT_TRUE(StepUntil([&] { return window("LongWeekendPoints").IsWindowVisible(); }));
    window("QuitMatch3PopUp").OpenWindow();
    game.Wait(1);
    EXPECT_FALSE(window("LongWeekendLost").IsWindowVisible());  // nothing is lost yet
    window("QuitMatch3PopUp").CloseWindow();

    points.SetValue(40);
    points.SetValue(1055);
    EXPECT_EQ(number("LongWeekendPoints"), "0");
    game.Wait(4);
    EXPECT_EQ(number("LongWeekendPoints"), "1 055");
    for (const char* host : {"QuitMatch3PopUp", "TimeUp"}) {
        window(host).OpenWindow();
        game.Wait(1);
        EXPECT_TRUE(window("LongWeekendLost").IsWindowVisible());
        EXPECT_TRUE(window("LongWeekendLost").Object().IsBelow(&window(host).Object()));
        EXPECT_EQ(number("LongWeekendLost"), "-1 055");
        window(host).CloseWindow();
        game.Wait(1);
        EXPECT_FALSE(window("LongWeekendLost").IsWindowVisible());
    }
    points.SetValue(0);  // once more from the beginning
    EXPECT_EQ(number("LongWeekendPoints"), "0");
}

}  // namespace events
