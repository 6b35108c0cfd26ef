#include <gtest/gtest.h>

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
    // Each scene in which a building "gets a new look", as the story tells them, and that building.
    static std::vector<std::pair<Quest*, park::Building*>> Scenes() {
        std::vector<std::pair<Quest*, park::Building*>> scenes;
        for (auto& [name, chapter] : QuestSystem::Instance()->Chapters) {
            for (auto& [number, day] : chapter->Days) {
                for (auto& [id, quest] : day->Quests) {
                    std::ifstream lines("content/story/ActionsScriptableObjects/" + id + ".story");
                    for (std::string line; std::getline(lines, line);) {
                        if (line.ends_with(" gets a new look")) {
                            scenes.emplace_back(quest.get(), park::LocationController::Find(
                                                                 line.substr(0, line.find(' '))));
                        }
                    }
                }
            }
        }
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
        constexpr float HalfWidth = 150;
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
    for (const auto& [quest, building] : scenes) {
        SCOPED_TRACE(quest->Id);
        tools::StoryProgress::GoOnTo(*quest);
        ASSERT_TRUE(SkipsTo(*building));
        game.Wait(2);
        ExpectWhole(*building);
    }
}

}  // namespace story
