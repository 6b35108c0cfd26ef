#pragma once

#include <cstdint>

#include "engine/canvas/Label.h"
#include "game/Lives.h"
#include "ui/windows/UIUpdater.h"

namespace shop {

// What a counter shows of the player's lives: how many there are, and how long until the next one
// comes or until the unlimited ones end. The park and a level have one each, made of their own
// elements.
struct LivesCounter {
    engine::Ref<engine::Label> count;
    engine::Ref<engine::Label> time;
    engine::Ref<engine::Label> full;
    engine::Ref<engine::SceneObject> infinite;
    engine::Ref<ui::UIUpdater> updater;

    void Show(const game::Lives& lives, bool infiniteLives) const;

private:
    void ShowHearts(const game::Lives& lives) const;
    void ShowTime(std::int64_t (game::Lives::*left)() const) const;
};

}  // namespace shop
