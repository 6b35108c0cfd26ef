#include "core/graph/ConditionNode.h"
#include "core/util/Settings.h"
#include "settings/GameSettings.h"

namespace story {

// Only in builds for tests, or only in the others.
class TestConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    bool isTest = true;

    void Update() override {
        _state = core::Settings::Get<settings::GameSettings>().IsTest() == isTest;
    }
};

FIELDS(TestConditionNode, isTest)

}  // namespace story
