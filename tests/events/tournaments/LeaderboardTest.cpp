#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "events/tournaments/leaderboard/UITournamentUsersContainer.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"
#include "tests/engine/canvas/Easel.h"

namespace events {

using engine::SceneObject;
using testing::ElementsAre;

// A list in which five rows of 100 have room.
class Leaderboard : public testing::Test, protected engine::Easel {
protected:
    Leaderboard() : list(&MakeList("Vertical")) {}

    UITournamentUsersContainer& MakeList(const std::string& axes) {
        SceneObject& canvas = Make(
            "canvas: Canvas\n"
            "  list: ScrollView axes " +
            axes +
            ", content rows, size 500\n"
            "    rows: at top-left, size 500, pivot top-left\n"
            "      + UITournamentUsersContainer scrollrect list, templateUser row, selfPanel mine,"
            " userHeight 100\n"
            "      row: at top-left, size 100, off\n" +
            Row + "      mine: at top-left, size 100, off\n" + Row);
        return canvas.Child("list/rows")->Need<UITournamentUsersContainer>();
    }
    static constexpr const char* Row =
        "        + UITournamentUser rankText rank, userName name, avatar face, defaultAvatar "
        "nobody\n"
        "        rank: Label 0\n        name: Label 0\n        face: Image nobody\n";

    // People called A, B, C and so on; the player is called Me.
    static TournamentLeaderBoardData Table(int count, int mine) {
        TournamentLeaderBoardData table;
        for (int place = 1; place <= count; ++place) {
            auto& user = table.list.emplace_back();
            user.name = place == mine ? "Me" : std::string(1, static_cast<char>('A' + place - 1));
            user.mine = place == mine;
            user.aid = settings::ProfileAvatarsDatabase::SocialAvatar;
            user.fb = user.name;
        }
        return table;
    }

    // What stands in the view from its beginning on, "3 C"; what lies below another isn't named.
    std::vector<std::string> Seen() const {
        std::map<int, std::string> rows;
        for (const auto& child : list->Object().Children()) {
            if (child->IsOn() && child->Get<UITournamentUser>()) {
                const auto& row = child->Need<UITournamentUser>();
                const engine::Vec2 corner =
                    list->scrollrect->Object().Rect()->ToLocal(child->WorldPosition().Flat());
                const bool vertical = list->scrollrect->axes == engine::ScrollAxes::Vertical;
                const float way = vertical ? 250 - corner.y : corner.x + 250;
                rows[static_cast<int>(std::floor(way / 100))] =
                    row.rankText->text + " " + row.userName->text;
            }
        }
        std::vector<std::string> seen;
        for (int place = 0; place < 5; ++place) {
            seen.push_back(rows[place]);
        }
        return seen;
    }

    engine::Ref<UITournamentUsersContainer> list;
};

TEST_F(Leaderboard, LetsThePlayerGlideToTheNewPlace) {
    list->SetData(Table(12, 3), 9);
    world.Step();
    // The player still has place 9, so who will sit there is one further up.
    EXPECT_THAT(Seen(), testing::Contains("9 Me"));
    EXPECT_THAT(Seen(), testing::Contains("8 I"));
    world.Steps(60);
    EXPECT_TRUE(list->IsGliding());
    world.Steps(30);
    EXPECT_FALSE(list->IsGliding());
    EXPECT_THAT(Seen(), testing::Contains("3 Me"));
    EXPECT_THAT(Seen(), testing::Contains("4 D"));
    EXPECT_EQ(list->SelfPosition(), 3);
}

TEST_F(Leaderboard, BeginsWhereThePlayerWasSeenLast) {
    struct Case {
        int before, now;
        bool flies;
        std::string begins;
    };
    const Case cases[] = {{4, 4, true, "4 Me"},
                          {0, 4, true, "12 Me"},
                          {99, 4, true, "12 Me"},
                          {2, 7, true, "2 Me"},
                          {9, 4, false, "4 Me"}};
    for (const Case& one : cases) {
        list->IsFlyFromLastPosition = one.flies;
        list->SetData(Table(12, one.now), one.before);
        world.Step();
        EXPECT_THAT(Seen(), testing::Contains(one.begins)) << one.before;
        world.Steps(150);
        EXPECT_THAT(Seen(), testing::Contains(std::to_string(one.now) + " Me")) << one.before;
    }
}

// News of the others come while the player moves, and the place counts as seen by then.
TEST_F(Leaderboard, GoesOnWhenItIsToldAgain) {
    list->SetData(Table(12, 3), 9);
    world.Steps(50);
    ASSERT_TRUE(list->IsGliding());
    const std::vector<std::string> seen = Seen();
    list->SetData(Table(12, 3), 3);
    EXPECT_TRUE(list->IsGliding());
    EXPECT_EQ(Seen(), seen);
    world.Steps(70);
    EXPECT_THAT(Seen(), testing::Contains("3 Me"));
}

TEST_F(Leaderboard, KeepsThePlayerInSight) {
    list->SetData(Table(12, 7), 7);
    world.Step();
    list->scrollrect->SetPosition({0, 1});
    world.Step();
    EXPECT_THAT(Seen(), ElementsAre("1 A", "2 B", "3 C", "4 D", "7 Me"));
    list->scrollrect->SetPosition({0, 0});
    world.Step();
    EXPECT_THAT(Seen(), ElementsAre("7 Me", "9 I", "10 J", "11 K", "12 L"));
}

TEST_F(Leaderboard, LeavesTheListToWhoeverMovesIt) {
    list->SetData(Table(12, 1), 12);
    world.Steps(40);
    list->scrollrect->SetPosition({0, 0.5f});
    world.Steps(100);
    EXPECT_FALSE(list->IsGliding());
    EXPECT_NEAR(list->scrollrect->Position().y, 0.5f, 0.01f);
    EXPECT_EQ(Seen().front(), "1 Me");
}

TEST_F(Leaderboard, StandsAloneOrWithoutThePlayer) {
    list->SetData(Table(0, 0), 3);
    world.Steps(100);
    EXPECT_THAT(Seen(), ElementsAre("", "", "", "", ""));
    list->SetData(Table(3, 0), 3);
    world.Steps(100);
    EXPECT_THAT(Seen(), ElementsAre("1 A", "2 B", "3 C", "", ""));
    EXPECT_EQ(list->SelfPosition(), 0);
    list->SetData(Table(1, 1), 1);
    world.Steps(100);
    EXPECT_THAT(Seen(), ElementsAre("1 Me", "", "", "", ""));
}

TEST_F(Leaderboard, RunsToTheRight) {
    list = &MakeList("Horizontal");
    list->SetData(Table(12, 2), 12);
    world.Step();
    EXPECT_EQ(Seen().back(), "12 Me");
    world.Steps(150);
    EXPECT_THAT(Seen(), testing::Contains("2 Me"));
}

// A face belongs to a name, not to a row that shows somebody else by the time that it comes.
TEST_F(Leaderboard, ShowsEverybodyTheirOwnFace) {
    static std::vector<std::string> asked;
    settings::ProfileAvatarsDatabase faces;
    auto* before = std::exchange(settings::ProfileAvatarsDatabase::SocialPicture,
                                 [](const std::string& id) { return asked.emplace_back(id); });
    core::Settings::Get<settings::GameSettings>().avatarsSettings = &faces;
    faces.items.push_back(std::make_unique<settings::AvatarItem>());
    list->SetData(Table(12, 1), 1);
    world.Step();
    EXPECT_THAT(asked, testing::Not(testing::Contains("L")));  // nobody sees that row
    list->SetData(Table(3, 2), 2);
    world.Step();
    for (const auto& child : list->Object().Children()) {
        if (child->IsOn()) {
            const auto& row = child->Need<UITournamentUser>();
            EXPECT_EQ(row.avatar->picture, row.userName->text);
        }
    }
    settings::ProfileAvatarsDatabase::SocialPicture = before;
}

}  // namespace events
