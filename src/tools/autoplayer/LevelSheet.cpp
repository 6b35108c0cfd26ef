#include "tools/autoplayer/LevelSheet.h"

#include <algorithm>

#include "engine/canvas/Canvas.h"
#include "engine/draw/Display.h"
#include "tools/autoplayer/LevelWalk.h"

namespace tools {

FIELDS(LevelSheet, title, cards, card)

// The screen shows nothing but a board, as large as on the page.
void LevelSheet::Begin(const ::settings::LevelBalanceGroup& line) {
    constexpr int LevelsInARow = 10;
    constexpr engine::Vec2 BoardSize{384, 384};
    cards->columns = std::min(LevelsInARow, static_cast<int>(line.levels.size()));
    title->text = line.key.empty() ? "The main line" : line.key;
    engine::Display::Set(BoardSize);
    LevelWalk::ShowBoard();
}

// As large as all of it needs.
void LevelSheet::ShowPage() const {
    const engine::Vec2 size{cards->Wish(engine::Axis::Horizontal).best,
                            cards->Wish(engine::Axis::Vertical).best};
    Object().Need<engine::Canvas>().reference = size;
    engine::Display::Set(size);
}

engine::Photo& LevelSheet::TakePicture(int) {
    LevelCard& next = card->Make(&cards->Object()).Need<LevelCard>();
    next.ShowOpenLevel();
    return *next.board;
}

}  // namespace tools
