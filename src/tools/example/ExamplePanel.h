#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

// A window that uses a bit of everything, to copy from: it lays out fruit one by one in a routine,
// with a sound each, and speaks several languages.
class ExamplePanel : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "ExamplePanel";

    engine::Ref<engine::SceneObject> basket;
    engine::Ref<engine::Template> fruit;
    std::vector<engine::PictureName> pictures;

    void OpenWindow() override;
    void SpeakNextLanguage();

private:
    engine::Routine LayOutFruit();

    engine::RoutineHandle layingOut;
};

}  // namespace tools
