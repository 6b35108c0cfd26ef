#include <deque>

#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/data/FieldText.h"
#include "engine/script/Script.h"
#include "game/ads/VideoNetwork.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using game::VideoNetwork;

// What the next videos do, when a script has said so.
static std::deque<VideoNetwork::End> nextEnds;
static const engine::BeginAnew forgetEnds([] { nextEnds.clear(); });

// Videos of this machine: there is always one, and it is two seconds of waiting.
class LocalVideos : public VideoNetwork {
public:
    void Initialize(const std::string&, const std::string&) override {}
    bool IsReady(const std::string&) const override { return true; }
    void Cache(const std::string&) override {}

    void Show(const std::string& placement, Callback ended) override {
        constexpr float Length = 2;
        auto* screen = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_WAIT_BACKGROUND);
        if (screen) {
            screen->OpenWindow();
        }
        core::InvokeHelper::Invoke(
            [screen = engine::Ref(screen), placement, ended] {
                if (screen) {
                    screen->CloseWindow();
                }
                End end = End::Watched;
                if (!nextEnds.empty()) {
                    end = nextEnds.front();
                    nextEnds.pop_front();
                }
                ended(placement, end);
            },
            Length);
    }
};

static const bool hasVideos = [] {
    VideoNetwork::Make = [](const std::string& name) -> std::unique_ptr<VideoNetwork> {
        return name == "Mediation" ? std::make_unique<LocalVideos>() : nullptr;
    };
    return true;
}();

static const engine::ScriptCommand video{
    "video END", "how the next video ends: watched, dismissed or failed",
    [](engine::Script&, engine::Script::Words words) {
        const std::string end = words.empty() ? "" : words[0].text;
        if (end != "watched" && end != "dismissed" && end != "failed") {
            throw engine::ScriptError("a video is watched, dismissed or failed");
        }
        nextEnds.push_back(end == "watched"     ? VideoNetwork::End::Watched
                           : end == "dismissed" ? VideoNetwork::End::Dismissed
                                                : VideoNetwork::End::Failed);
    }};

}  // namespace tools
