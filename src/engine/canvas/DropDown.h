#pragma once

#include <string>
#include <vector>

#include "engine/canvas/Button.h"
#include "engine/input/Keys.h"

namespace engine {

// A button that shows one of several texts and lets a person choose another. Its child "label" has
// the text; its child "list" appears while it is open, and in there "option", a button with a label
// of its own, is copied for each text. The part DropDown has all of it:
//
//     kind: DropDown, options "By name" "By level", changed Sort
class DropDown : public Button, public TakesBackKey {
    REFLECTED(Button)

    // The number of the chosen text, from 0; also when code has chosen it.
    Event<int> changed;

    const std::vector<std::string>& Options() const { return options; }
    void SetOptions(std::vector<std::string> texts);
    int Chosen() const { return chosen; }
    std::string ChosenText() const;
    void Choose(int option);  // and closes

    bool IsOpen() const;
    void Open();
    void Close();

    void WhenCreated() override;
    void WhenDisabled() override;
    bool WhenBackKeyPressed() override;

protected:
    void TakeClick() override;

private:
    void ShowChosen();
    void MakeRows();
    void LiftOntoScreen(SceneObject& list);

    std::vector<std::string> options;
    int chosen = 0;
    float lifted = 0;
    std::vector<Ref<SceneObject>> rows;
};

}  // namespace engine
