#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "engine/draw/Display.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/LocationController.h"
#include "park/camera/CameraController.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"
#include "tests/flow/WholeGame.h"

namespace story {

using engine::Vec2;

class NewLookTest : public flow::WholeGame {
protected:
    // The quest and its building for each scene in which one "gets a new look".
    static std::vector<std::pair<std::string, std::string>> Scenes() {
        constexpr const char* Folder = "content/story/ActionsScriptableObjects";
        std::vector<std::pair<std::string, std::string>> scenes;
        for (const auto& file : std::filesystem::directory_iterator(Folder)) {
            std::ifstream lines(file.path());
            for (std::string line; std::getline(lines, line);) {
                if (line.ends_with(" gets a new look")) {
                    scenes.emplace_back(file.path().stem(), line.substr(0, line.find(' ')));
                }
            }
        }
        std::ranges::sort(scenes);
        return scenes;
    }

    // As far as the building whose look the player is about to choose.
    static bool SkipsTo(const park::Building& building) {
        return StepUntil(
            [&] {
                auto* talk = UICharacterDialogueWindow::Find();
                if (!building.IsCustomizable() && talk->IsWindowCompletelyOpen()) {
                    talk->OnSkipButtonClick();
                }
                return building.IsCustomizable();
            },
            60);
    }

    static void ExpectWhole(const park::Building& building) {
        const park::CameraController& camera = *park::CameraController::Instance();
        constexpr float HalfWidth = 180;
        const Vec2 feet = building.Object->Object().WorldPosition().Flat();
        const Vec2 roof = building.Object->GetIconAttachPoint()->WorldPosition().Flat();
        const Vec2 view = camera.HalfView();
        EXPECT_LT(roof.y, camera.Place().y + view.y);
        EXPECT_GT(feet.y, camera.Place().y - view.y * 0.6f) << "it stands behind the row of looks";
        EXPECT_LT(feet.x + HalfWidth, camera.Place().x + view.x);
        EXPECT_GT(feet.x - HalfWidth, camera.Place().x - view.x);
    }
};

// What was just built is what the player has worked for.
TEST_F(NewLookTest, IsSeenFromItsFeetToItsRoof) {
    engine::Display::Set({1440, 1080});
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const auto scenes = Scenes();
    EXPECT_GE(scenes.size(), 7U);
    for (const auto& [id, name] : scenes) {
        SCOPED_TRACE(id);
        Quest* quest = QuestSystem::Instance()->GetQuestByName(id);
        park::Building* building = park::LocationController::Find(name);
        ASSERT_TRUE(quest && building);
        tools::StoryProgress::GoOnTo(*quest);
        ASSERT_TRUE(SkipsTo(*building));
        game.Wait(2);
        ExpectWhole(*building);
    }
}

}  // namespace story
