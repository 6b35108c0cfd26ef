#pragma once

#include "engine/canvas/GridLayout.h"
#include "settings/levels/LevelLists.h"
#include "tools/autoplayer/LevelCard.h"
#include "tools/autoplayer/ScreenshotBot.h"

namespace tools {

// All levels of a line on one page: scripts/level-sheet prints it. The levels are built one after
// the other on a board that belongs to the page.
class LevelSheet : public ScreenshotBot {
    REFLECTED(ScreenshotBot)

    engine::Ref<engine::Label> title;
    engine::Ref<engine::GridLayout> cards;
    engine::Ref<engine::Template> card;

    void Begin(const ::settings::LevelBalanceGroup& line);
    void ShowPage() const;  // once the levels have been walked through

protected:
    engine::Photo& TakePicture(int level) override;
};

}  // namespace tools
