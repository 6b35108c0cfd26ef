/*
 * Lays the level's photo fragments on the board and tells how much of each is uncovered. Place
 * fixes a rectangle in columns counted from the level's start, so it stays true while the board
 * scrolls; Scrolled() converts between these and the columns in view. WayMade and Crush both work
 * on the slots that Cells finds in that rectangle.
 */
#include "match3/covers/Gnome.h"

#include <algorithm>

#include "engine/draw/SpriteRenderer.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/goals/GoalWay.h"

namespace match3 {

FIELDS(Gnome, sprites)

static void PlaceGnomes() {
    Board& field = FieldAssistant::Main();
    // Starts from the gnomes already cached, so a later run goes on numbering instead of beginning
    // at 0 again.
    int count = field.GetCachedItemsCount(Gnome::StaticType());
    for (const PhotoFragment& fragment : field.fieldData.photoFragments) {
        Slot* corner = field.GetSlot(fragment.x - field.Scrolled(), fragment.y);
        if (fragment.type < 0 || !corner || corner->AlreadyGenerated) {
            continue;
        }
        if (auto* gnome =
                ContentAssistant::GetItem<Gnome>(Constants::GNOME, {}, &corner->Object())) {
            gnome->id = count++;
            gnome->Place(corner->GetCell(), fragment.type);
        }
    }
}
static const CreationStep generateGnomes(Creation::GenerateGnomes, PlaceGnomes);
static const GoalWay way(ChipType::PhotoPart, &GoalWay::OfAll<Gnome>);

void Gnome::WhenCreated() {
    board = &FieldAssistant::Main();
    board->CacheItem(*this);
}

void Gnome::WhenDestroyed() {
    if (board) {
        board->RemoveCachedItem(*this);
    }
}

static bool Lies(int type) {
    return type % 2 == 0;
}

Cell Gnome::Reach(int type) {
    // Type 2 gives {3, 1}, a lying part of 4 by 2 cells; type 3 gives {1, 3}, the same part
    // upright.
    const int shortSide = type / 2, longSide = 2 * shortSide + 1;
    return Lies(type) ? Cell{longSide, shortSide} : Cell{shortSide, longSide};
}

void Gnome::Place(Cell corner, int type) {
    size = type / 2;
    startX = corner.x + board->Scrolled();
    startY = corner.y;
    endX = startX + Reach(type).x;
    endY = startY + Reach(type).y;
    // Half the span moves it from the corner to the middle: a reach of 3 by 1 shifts it by 1.5 and
    // 0.5 slots.
    Object().SetPosition(
        engine::Vec3(static_cast<float>(endX - startX), static_cast<float>(endY - startY)) *
        (Board::slotOffset / 2));
    auto* picture = Object().Get<engine::SpriteRenderer>();
    if (picture && !sprites.empty()) {
        picture->picture = sprites[id % sprites.size()];
        // The sides are size + 1 cells and twice that, so the picture's scale follows size + 1.
        picture->unit /= static_cast<float>(size + 1);
        Object().SetAngles({0, 0, Lies(type) ? 90.f : 0.f});
    }
}

bool Gnome::CellInObject(int x, int y) const {
    x += board->Scrolled();
    return x >= startX && x <= endX && y >= startY && y <= endY;
}

std::vector<Slot*> Gnome::Cells() const {
    std::vector<Slot*> cells;
    for (int x = startX; x <= endX; ++x) {
        for (int y = startY; y <= endY; ++y) {
            if (Slot* slot = board->GetSlot(x - board->Scrolled(), y)) {
                cells.push_back(slot);
            }
        }
    }
    return cells;
}

float Gnome::WayMade() const {
    const std::vector<Slot*> cells = Cells();
    const auto covered = std::ranges::count_if(
        cells, [](const Slot* slot) { return slot->Get(Layer::Jelly) != nullptr; });
    // One covered cell of eight gives 0.875. The test for zero also keeps an empty list from
    // dividing by zero.
    return covered == 0 ? 1 : 1 - static_cast<float>(covered) / static_cast<float>(cells.size());
}

void Gnome::Crush() const {
    for (Slot* slot : Cells()) {
        slot->ProcessExplode({Interact::Explosion::Fire});
    }
}

}  // namespace match3
