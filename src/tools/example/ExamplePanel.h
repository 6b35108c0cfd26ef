#pragma once

#include <string>
#include <vector>

#include "core/localization/Language.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Template.h"

namespace tools {

// A panel that uses a bit of everything, to copy from: it opens with a tween, lays out fruit one by
// one in a routine, with a sound each, and speaks several languages.
class ExamplePanel : public engine::Component, public core::ILocalize {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> basket;
    engine::Ref<engine::Template> fruit;
    std::vector<std::string> pictures;
    engine::Ref<engine::Label> title;
    engine::Ref<engine::Label> hint;
    engine::Ref<engine::Label> language;
    engine::Ref<engine::Label> close;

    void Close();
    void SpeakNextLanguage();

    void WhenCreated() override { OnLanguageSwitch(); }
    void WhenStarted() override { Open().Start(); }
    void OnLanguageSwitch() override;

private:
    engine::Routine Open();
    engine::Routine LayOutFruit();
};

// Opens a template over itself.
class ExampleOpener : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Template> window;

    void Open() { window->Make(&Object()); }
};

}  // namespace tools
