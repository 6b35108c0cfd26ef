#include "match3/covers/Transporter.h"

#include <algorithm>
#include <tuple>

#include "engine/motion/Tween.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/DummyChip.h"

namespace match3 {

FIELDS(Transporter, MoveDuration, Inverse)

using engine::Ref;

// --- how belts come to the board

constexpr int PlacesOfABelt = 100;

static const LayerSign beltSign(
    ':', "belt below the piece: 203 is the third place of belt 2",
    [](CellData& cell, int place) {
        cell.streamNum = place / PlacesOfABelt;
        cell.streamLenght = place % PlacesOfABelt;
    },
    [](const CellData& cell) {
        return cell.streamNum > 0 ? cell.streamNum * PlacesOfABelt + cell.streamLenght : 0;
    },
    [](const Slot& slot) {
        const CellData& cell = FieldAssistant::Main().GetCell(slot);
        return slot.Get<Transporter>() ? cell.streamNum * PlacesOfABelt + cell.streamLenght : 0;
    });

static void Link(Transporter& before, Transporter& after) {
    before.Next = &after;
    after.Prev = &before;
}

// Where a level goes on and on, belts come and go tile by tile: the ones that are there make a
// ring.
static void PlaceBelts() {
    Board& field = FieldAssistant::Main();
    std::vector<Slot*> cells;
    field.GetSlots([&](Slot& slot) { return field.GetCell(slot).streamNum > 0; }, cells);
    std::ranges::stable_sort(cells, {}, [&](const Slot* slot) {
        const CellData& cell = field.GetCell(*slot);
        return std::tuple(slot->part, cell.streamNum, cell.streamLenght);
    });
    std::vector<Transporter*> tiles;
    Transporter* first = nullptr;
    for (Slot* slot : cells) {
        auto* tile = slot->AlreadyGenerated ? slot->Get<Transporter>()
                                            : LayOn<Transporter>(*slot, Constants::TRANSPORTER);
        if (!tile) {
            return;
        }
        tile->TransportId = field.GetCell(*slot).streamNum;
        tile->Main =
            !first || first->TransportId != tile->TransportId || first->slot->part != slot->part;
        if (tile->Main) {
            first = tile;
        } else {
            Link(*tiles.back(), *tile);
        }
        Link(*tile, *first);
        tiles.push_back(tile);
    }
    for (Transporter* tile : tiles) {
        tile->Initialize();
    }
}
static const CreationStep generateBelts(Creation::GenerateTransporters, PlaceBelts);

// --- how they move

Side Transporter::GetNeighborSide(const Transporter& other) const {
    auto side = std::ranges::find_if(
        Utils::allSides, [&](Side one) { return slot->GetNearSlot(one) == other.slot.Get(); });
    return side == Utils::allSides.end() ? Side::Null : *side;
}

// The belt runs on below a block, and below what lies over several cells.
bool Transporter::CanMove() const {
    return !slot->Get(Layer::Block) && !dynamic_cast<const DummyChip*>(GetChip());
}

std::vector<Ref<Transporter>> Transporter::TilesThatMove() {
    std::vector<Ref<Transporter>> tiles;
    Transporter* tile = this;
    do {
        if (tile->CanMove()) {
            tiles.emplace_back(tile);
        }
        tile = Inverse ? tile->Prev : tile->Next;
    } while (tile && tile != this);
    return tiles;
}

engine::Routine Transporter::Move() {
    const std::vector<Ref<Transporter>> tiles = TilesThatMove();
    std::vector<Ref<Chip>> chips;
    for (const Ref<Transporter>& tile : tiles) {
        chips.emplace_back(tile->GetChip());
    }
    for (const Ref<Chip>& chip : chips) {
        if (chip) {
            chip->SetCarrier(this);
        }
    }
    std::vector<engine::RoutineHandle> ways;
    for (std::size_t i = 0; i < tiles.size(); ++i) {
        ways.push_back(tiles[(i + 1) % tiles.size()]->Receive(chips[i], tiles[i]).Start());
    }
    co_await engine::While(
        [ways] { return std::ranges::any_of(ways, &engine::RoutineHandle::IsRunning); });
}

// It slides here from beside; from further away it goes below the cloth.
engine::Routine Transporter::Receive(Ref<Chip> chip, Ref<Transporter> from) {
    const bool slides = GetNeighborSide(*from) != Side::Null;
    const engine::Vec3 place = slot->Object().Position();
    if (slides) {
        DrawRun(*from);
    }
    ShowBelow(chip);
    if (!chip) {
        co_return;
    }
    if (slides) {
        engine::Tween::Move(chip, place, MoveDuration).SetEase(engine::Ease::Linear);
        co_await engine::Seconds(MoveDuration);
    } else {
        co_await engine::Seconds(Show::Clip(*chip, Constants::CHIP_HIDE_ANIM));
    }
    if (!chip) {
        co_return;
    }
    slot->SetChip(chip);
    chip->SettleAtOnce();
    if (!slides) {
        co_await engine::Seconds(Show::Clip(*chip, Constants::CHIP_BORN_ANIM));
    }
}

// --- looks

// What fills a cell for good is a gap in the belt.
void Transporter::ShowBelow(const Chip* chip) const {
    BoardArt::SetVisible(*this, !chip || !chip->Has(LockGravity) || !chip->Has(LockDestroy));
}

Side Transporter::StraightSideTo(const Transporter& other) const {
    const Side side = GetNeighborSide(other);
    return std::ranges::count(Utils::straightSides, side) > 0 ? side : Side::Null;
}

// Where its pieces go; at an open end as on the tile before.
Side Transporter::Way() const {
    const Side side = StraightSideTo(Inverse ? *Prev : *Next);
    const Side before = StraightSideTo(Inverse ? *Next : *Prev);
    return side != Side::Null || before == Side::Null ? side : Utils::MirrorSide(before);
}

// The pictures of a belt run to the right; its corner leads from the left side down.
void Transporter::DrawBelt() const {
    const Side before = StraightSideTo(*Prev), after = StraightSideTo(*Next);
    const Side way = Way();
    const bool isStraight =
        before == Side::Null || after == Side::Null || Utils::MirrorSide(before) == after;
    BoardArt::Show(*this, isStraight ? "belt-straight" : "belt-corner", "art/belt");
    if (isStraight) {
        BoardArt::Turn(*this, Utils::AngleOf(way), "art/belt");
    } else {
        const float one = Utils::AngleOf(before), other = Utils::AngleOf(after);
        const float first = std::min(one, other), last = std::max(one, other);
        BoardArt::Turn(*this, last - first > 90 ? 90 : first - 180, "art/belt");
    }
    const bool isFirst = (Inverse ? after : before) == Side::Null;
    const bool isLast = (Inverse ? before : after) == Side::Null;
    BoardArt::SetVisible(*this, isFirst || isLast, "art/end");
    BoardArt::Turn(*this, Utils::AngleOf(way) + (isLast ? 0.f : 180.f), "art/end");
    if (engine::SceneObject* arrow = Object().Child("art/arrow")) {
        arrow->SetActive(!isLast);
        arrow->SetAngles({0, 0, Utils::AngleOf(way)});
        arrow->SetPosition(PlaceOfArrow());
    }
}

// Halfway to the next tile, where no piece hides it.
engine::Vec3 Transporter::PlaceOfArrow() const {
    const Cell way = Utils::SideOffset(Way());
    return engine::Vec3(static_cast<float>(way.x), static_cast<float>(way.y)) *
           (Board::slotOffset / 2);
}

void Transporter::Initialize() {
    DrawBelt();
    ShowBelow(GetChip());
}

// Its arrow comes along from the tile before.
void Transporter::DrawRun(const Transporter& from) const {
    if (engine::SceneObject* arrow = Object().Child("art/arrow")) {
        const engine::Vec3 way = from.Object().WorldPosition() - Object().WorldPosition();
        engine::Tween::Move(arrow, PlaceOfArrow(), MoveDuration)
            .From(PlaceOfArrow() + way)
            .SetEase(engine::Ease::Linear);
    }
}

}  // namespace match3
