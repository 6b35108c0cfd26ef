/*
 * Lays out pictures in a routine each time the window opens, and steps through the languages on
 * demand.
 */
#include "tools/example/ExamplePanel.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Tween.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"

namespace tools {

using core::Language;
using engine::Ease;
using engine::Mixer;
using engine::Routine;
using engine::SoundLibrary;
using engine::Tween;

FIELDS(ExamplePanel, basket, fruit, pictures)
METHODS(ExamplePanel, SpeakNextLanguage)

void ExamplePanel::OpenWindow() {
    UIBaseWindow::OpenWindow();
    // If the window opens again while fruit is still being laid out, the old routine would go on
    // and add its pieces to the new ones.
    layingOut.Stop();
    layingOut = LayOutFruit().Start();
}

Routine ExamplePanel::LayOutFruit() {
    basket->DestroyChildren();
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        // The wait comes before each piece, so the third appears after about 0.36 seconds. Growing
        // takes 0.25, so neighbours overlap.
        co_await engine::Seconds(0.12);
        engine::SceneObject& piece = fruit->Make(basket);
        piece.Need<engine::Image>().picture = pictures[i];
        Tween::Scale(piece, 1, 0.25f).From(0.f).SetEase(Ease::OutBack);
        // Each piece sounds two semitones higher than the last: 0, 2, 4.
        Mixer::Play(SoundLibrary::Find("shared:match-3"), {.semitones = static_cast<int>(i) * 2});
    }
}

void ExamplePanel::SpeakNextLanguage() {
    const std::vector<core::LanguageCode>& all = Language::languageFilter();
    auto current = std::ranges::find(all, Language::CurrentLanguage());
    // The end is tested first, as nothing may be added to an end iterator. A current language that
    // is not in the list leads to the first one, just as the last does.
    bool isLast = current == all.end() || current + 1 == all.end();
    Language::SwitchLanguage(isLast ? all.front() : *(current + 1));
}

}  // namespace tools
