#include "tools/social/AchievementNote.h"

#include "engine/data/Assets.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

namespace tools {

using engine::Ease;
using engine::Tween;

FIELDS(AchievementNote, card, medal)

static engine::Ref<AchievementNote> shown;

void AchievementNote::Show(const std::string& achievement) {
    if (shown) {
        shown->waiting.push_back(achievement);
        return;
    }
    if (auto* file = engine::Assets::Get<engine::Template>("tools:scenes/AchievementNote")) {
        shown = &file->Make().Need<AchievementNote>();
        engine::World::Current().KeepAcrossScenes(shown->Object());
        shown->waiting.push_back(achievement);
        shown->ShowAll().Start();
    }
}

engine::Routine AchievementNote::ShowAll() {
    constexpr float Hidden = 125;
    constexpr float Seen = -115;
    for (; !waiting.empty(); waiting.pop_front()) {
        medal->Show(waiting.front(), true);
        co_await Tween::MoveY(card, Seen, 0.4f).SetEase(Ease::OutBack);
        co_await engine::Seconds(2.5);
        co_await Tween::MoveY(card, Hidden, 0.3f).SetEase(Ease::InQuad);
    }
    Object().Destroy();
}

}  // namespace tools
