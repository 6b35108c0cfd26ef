#include "story/graph/ActionManager.h"

#include <gtest/gtest.h>

#include "engine/scene/World.h"
#include "story/graph/QuestObject.h"

namespace story {

// Tells what became of it, and goes on until it is released.
class TellingNode : public ActionNode {
    REFLECTED(ActionNode)

    static inline std::string told;
    static inline std::string released;

    std::string name;

    void Start() override {
        ActionNode::Start();
        told += name + " ";
    }
    void Update() override {
        if (released.find(name) != std::string::npos) {
            Finish();
        }
    }
    void ForceFinish() override {
        ActionNode::ForceFinish();
        told += name + "! ";
    }
};

FIELDS(TellingNode, name)

class ActionManagerTest : public testing::Test {
protected:
    ActionManagerTest() {
        TellingNode::told.clear();
        TellingNode::released.clear();
        ActionManager::OnQueueFinished.Add(manager, [] { TellingNode::told += "end "; });
    }

    // Each letter is a node; stages are parted by blanks. One with a + lets the next begin.
    void Write(QuestObject& scene, const std::string& nodes) {
        scene.stage.resize(1);
        for (char letter : nodes) {
            if (letter == ' ') {
                scene.stage.emplace_back();
            } else if (letter == '+') {
                scene.stage.back().action.back()->DoNotWaitForFinish = true;
            } else {
                auto node = std::make_unique<TellingNode>();
                node->name = letter;
                scene.stage.back().action.push_back(std::move(node));
            }
        }
    }

    void Play(const std::string& nodes, ActionManager::Clear clear = ActionManager::Clear::No) {
        scenes.push_back(std::make_unique<QuestObject>());
        Write(*scenes.back(), nodes);
        manager->PlayQuestObject(*scenes.back(), nullptr, clear);
        world.Steps(3);
    }

    void Release(const std::string& names) {
        TellingNode::released += names;
        world.Steps(8);
    }

    engine::World world;
    ActionManager* manager = &ActionManager::CreateInstance(true);
    std::vector<std::unique_ptr<QuestObject>> scenes;
};

TEST_F(ActionManagerTest, PlaysNodesOneByOneAndStagesAfterThem) {
    Play("ab c");
    EXPECT_EQ(TellingNode::told, "a ");
    Release("a");
    EXPECT_EQ(TellingNode::told, "a b ");
    Release("b");
    EXPECT_EQ(TellingNode::told, "a b c ");
    Release("c");
    EXPECT_EQ(TellingNode::told, "a b c end ");
    EXPECT_FALSE(manager->IsRunning);
}

TEST_F(ActionManagerTest, WaitsForWhatGoesOnBesideOthersBeforeTheStageEnds) {
    Play("a+bc d");
    EXPECT_EQ(TellingNode::told, "a b ");
    Release("bc");
    EXPECT_EQ(TellingNode::told, "a b c ");
    Release("a");
    EXPECT_EQ(TellingNode::told, "a b c d ");
}

TEST_F(ActionManagerTest, PlaysASceneThatComesMeanwhileAfterwards) {
    Play("a");
    Play("b");
    EXPECT_EQ(TellingNode::told, "a ");
    Release("a");
    EXPECT_EQ(TellingNode::told, "a b ");
}

TEST_F(ActionManagerTest, PlaysASceneThatTakesThePlaceOfAnother) {
    Play("ab c");
    Play("d", ActionManager::Clear::Yes);
    EXPECT_EQ(TellingNode::told, "a d ");
    Release("d");
    EXPECT_EQ(TellingNode::told, "a d end ");
}

TEST_F(ActionManagerTest, SkipsToTheNextStage) {
    Play("ab c");
    manager->DoForceComplete();
    world.Steps(8);
    EXPECT_EQ(TellingNode::told, "a a! b! c ");
}

TEST_F(ActionManagerTest, PassesAStageWithoutNodes) {
    scenes.push_back(std::make_unique<QuestObject>());
    scenes.back()->stage.resize(2);
    manager->PlayQuestObject(*scenes.back(), nullptr, ActionManager::Clear::No);
    EXPECT_EQ(TellingNode::told, "end ");
}

// A callback may begin a scene that has a callback of its own.
TEST_F(ActionManagerTest, CallsWhoeverWaitsForTheEnd) {
    manager->AddOnFinishCallback([this] {
        TellingNode::told += "first ";
        Play("b");
        manager->AddOnFinishCallback([] { TellingNode::told += "second "; });
    });
    Play("a");
    Release("a");
    Release("b");
    EXPECT_EQ(TellingNode::told, "a end first b end second ");
}

TEST_F(ActionManagerTest, GivesAnOwnerOnlyToWhatWasReadForThem) {
    struct Owner : IActionOwner {
        std::string Name() const override { return "quest"; }
    } owner;
    Play("a");
    QuestObject scene;
    Write(scene, "b");
    manager->ReadFromScriptableObject(scene, &owner, ActionManager::Clear::No);
    EXPECT_EQ(manager->StageQueue[0]->ActionOwner.Get(), nullptr);
    EXPECT_EQ(manager->StageQueue[1]->ActionOwner.Get(), &owner);
}

}  // namespace story
