#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/input/Keys.h"
#include "engine/scene/SceneObject.h"

namespace tools {

// One thing to choose from a TestDropDown.
class TestElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> key;
    engine::Ref<engine::Button> button;
    engine::Ref<engine::SceneObject> empty;  // seen where the text has no letters
};

// A list that comes up, has somebody choose a text, and goes away. What was chosen is what its
// caption says, a label of whoever owns the list: nobody else keeps it.
class TestDropDown : public engine::Component, public engine::TakesBackKey {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> title;
    engine::Ref<engine::SceneObject> root;     // of the elements
    engine::Ref<TestElement> elementTemplate;  // stays off; "template" in files

    void Open();
    void Close();
    void Clear();  // what is copied from the template goes

    void WhenDisabled() override { Close(); }
    bool WhenBackKeyPressed() override;
};

struct TestDropDownExtensions {
    // After what is there already. `optionClickCallback` may be null.
    static void SetOptions(TestDropDown& list, const std::vector<std::string>& options,
                           engine::Label& caption,
                           std::function<void()> optionClickCallback = nullptr);
};

}  // namespace tools
