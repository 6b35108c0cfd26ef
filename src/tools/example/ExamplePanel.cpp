#include "tools/example/ExamplePanel.h"

#include <algorithm>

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

FIELDS(ExamplePanel, basket, fruit, pictures, title, hint, language, close)
METHODS(ExamplePanel, Close, SpeakNextLanguage)

FIELDS(ExampleOpener, window)
METHODS(ExampleOpener, Open)

Routine ExamplePanel::Open() {
    Mixer::Play(SoundLibrary::Find("open"));
    co_await Tween::Scale(this, 1, 0.3f).From(0.8f).SetEase(Ease::OutBack);
    co_await LayOutFruit();
}

Routine ExamplePanel::LayOutFruit() {
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        engine::SceneObject& piece = fruit->Make(basket);
        piece.Get<engine::Image>()->picture = pictures[i];
        Tween::Scale(piece, 1, 0.25f).From(0.f).SetEase(Ease::OutBack);
        Mixer::Play(SoundLibrary::Find("match-3"), {.semitones = static_cast<int>(i) * 2});
        co_await engine::Seconds(0.12);
    }
}

// Its object is the panel; the blurred scene behind it belongs to the window and goes along.
void ExamplePanel::Close() {
    Mixer::Play(SoundLibrary::Find("close"));
    Object().Parent()->Destroy();
}

void ExamplePanel::SpeakNextLanguage() {
    const std::vector<core::LanguageCode>& all = Language::languageFilter();
    auto current = std::ranges::find(all, Language::CurrentLanguage());
    bool isLast = current == all.end() || current + 1 == all.end();
    Language::SwitchLanguage(isLast ? all.front() : *(current + 1));
}

void ExamplePanel::OnLanguageSwitch() {
    title->SetText(Language::Get("Basket.Title", "Example"));
    hint->SetText(Language::Get("Basket.Hint", "Example"));
    language->SetText(Language::Get("Basket.Language", "Example"));
    close->SetText(Language::Get("Basket.Close", "Example"));
}

}  // namespace tools
