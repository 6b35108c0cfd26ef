#include "tools/store/LocalVideos.h"

#include "audio/AudioManager.h"
#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/data/FieldText.h"
#include "tools/store/LocalTraffic.h"
#include "tools/store/WayNamed.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using game::VideoNetwork;

static const engine::BeginAnew forgetVideos([] {
    LocalVideos::NextVideos.clear();
    LocalVideos::Length = 2;
    LocalVideos::HasVideos = true;
});

static const bool isTheNetwork = [] {
    VideoNetwork::Make = [](const std::string& name) -> std::unique_ptr<VideoNetwork> {
        if (name == "Traffic") {
            return std::make_unique<LocalTraffic>();
        }
        return name == "Mediation" ? std::make_unique<LocalVideos>() : nullptr;
    };
    return true;
}();

// Whoever says nothing shows nothing either.
void LocalVideos::Show(const std::string& placement, Callback ended) {
    Way way = Way::Watched;
    if (!NextVideos.empty()) {
        way = NextVideos.front();
        NextVideos.pop_front();
    }
    if (way == Way::Silent) {
        return;
    }
    auto* screen = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_WAIT_BACKGROUND);
    if (screen) {
        screen->OpenWindow();
    }
    core::InvokeHelper::Invoke(
        [screen = engine::Ref(screen), placement, ended, way] {
            if (screen) {
                screen->CloseWindow();
            }
            ended(placement, way == Way::Watched     ? End::Watched
                             : way == Way::Dismissed ? End::Dismissed
                                                     : End::Failed);
        },
        Length);
}

NAMES(LocalVideos::Way, Watched, Dismissed, Failed, Silent)

static const engine::ScriptCommand videoCommands[] = {
    {"video WAY", "how the next video goes: watched, dismissed, failed or silent",
     [](engine::Script&, engine::Script::Words words) {
         LocalVideos::NextVideos.push_back(WayNamed<LocalVideos::Way>(words));
     }},
    {"video-length SECONDS", "how long videos take",
     [](engine::Script&, engine::Script::Words words) {
         LocalVideos::Length = engine::ScriptNumber<float>(words, 0);
     }},
    {"no-videos", "there are none to watch",
     [](engine::Script&, engine::Script::Words) { LocalVideos::HasVideos = false; }}};

// Off while a video plays.
static const engine::ScriptValue sound("sound", []() -> std::string {
    return audio::AudioManager::Instance()->IsSoundOn() ? "on" : "off";
});

}  // namespace tools
