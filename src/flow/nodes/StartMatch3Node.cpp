#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "game/Place.h"
#include "story/graph/ActionNode.h"

namespace flow {

// The player plays a level, again and again until it is won; then the scene goes on. Meanwhile no
// other way leads into a level.
class StartMatch3Node : public story::ActionNode {
    REFLECTED(story::ActionNode)

    core::Match3Type Match3Type = core::Match3Type::Default;
    std::string Match3Key;
    int Level = 0;

    void Start() override {
        ActionNode::Start();
        game::GameController::Instance()->OnMatch3Completed.Add(
            this, &StartMatch3Node::OnMatch3Completed);
        StartLevel();
    }
    void Finish() override {
        ActionNode::Finish();
        game::GameController::Instance()->OnMatch3Completed.Remove(
            this, &StartMatch3Node::OnMatch3Completed);
    }
    // Nobody wins a level by skipping.
    bool StopsSkipping() const override { return true; }

private:
    void StartLevel() {
        game::Place::SetLevel({.type = Match3Type, .key = Match3Key, .number = Level});
        SceneLoader::Instance()->LoadMatch3();
    }
    void OnMatch3Completed(bool won) {
        if (won) {
            Finish();
        } else {
            core::InvokeHelper::Invoke(engine::IfAlive(this, &StartMatch3Node::StartLevel), 0);
        }
    }
};

FIELDS(StartMatch3Node, Match3Type, Match3Key, Level)

}  // namespace flow
