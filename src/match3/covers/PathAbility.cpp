#include "match3/covers/PathAbility.h"

#include "match3/board/BoardArt.h"
#include "match3/board/ChipType.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(PathAbility, Direction)
FIELDS(PantherPathAbility)
FIELDS(KangarooPathAbility)
FIELDS(RoadTargetAbility)
FIELDS(PantherTargetAbility)
FIELDS(KangarooTargetAbility)

// --- how roads come to the board

// Behind a sign a road is told by the side where it goes on, as Side counts, and its end by this.
constexpr int EndOfRoad = 5;

template <class Path>
static int Describe(const Slot& slot) {
    const Path* path = slot.GetAbility<Path>();
    return !path                           ? 0
           : path->Direction == Side::Null ? EndOfRoad
                                           : static_cast<int>(path->Direction);
}

static const LayerSign pantherSign(
    '/', "the panther's road: 1 up, 2 down, 3 right, 4 left, 5 the mark at its end",
    [](CellData& cell, int side) {
        cell.PantherTarget = side == EndOfRoad;
        cell.MoveDirection = cell.PantherTarget ? 0 : side;
    },
    [](const CellData& cell) { return cell.PantherTarget ? EndOfRoad : cell.MoveDirection; },
    Describe<PantherPathAbility>);
static const LayerSign kangarooSign(
    ';', "the kangaroo's road, with the same numbers",
    [](CellData& cell, int side) {
        cell.KangarooTarget = side == EndOfRoad;
        cell.KangarooMoveDirection = cell.KangarooTarget ? 0 : side;
    },
    [](const CellData& cell) {
        return cell.KangarooTarget ? EndOfRoad : cell.KangarooMoveDirection;
    },
    Describe<KangarooPathAbility>);

// A slip in a file leads no road off the compass.
static Side ReadSide(int direction) {
    const bool isSide = direction > 0 && direction <= static_cast<int>(Side::BottomLeft);
    return isSide ? static_cast<Side>(direction) : Side::Null;
}

static void LayRoad(Slot& slot, std::string_view path, int direction, std::string_view target) {
    if (auto* road = ContentAssistant::GetItem<PathAbility>(path)) {
        road->Initialize(ReadSide(direction));
        slot.AddAbility(*road);
    }
    if (auto* mark = target.empty() ? nullptr : ContentAssistant::GetItem<Ability>(target)) {
        slot.AddAbility(*mark);
    }
}

// In a race the same road is drawn as a track.
static std::string_view PantherPath() {
    const FieldData& level = FieldAssistant::Main().fieldData;
    const bool isRace =
        level.nextLevelSettings.seamlessGoal == static_cast<int>(ChipType::SeamlessAnimal);
    return isRace ? "ExpressPathAbility" : Constants::PANTHER_PATH_ABILITY;
}

static void PlaceRoad(Slot& slot, const CellData& cell) {
    if (cell.MoveDirection != -1) {
        LayRoad(slot, PantherPath(), cell.MoveDirection,
                cell.PantherTarget ? Constants::PANTHER_TARGET_ABILITY : "");
    } else if (cell.KangarooMoveDirection != -1) {
        LayRoad(slot, Constants::KANGAROO_PATH_ABILITY, cell.KangarooMoveDirection,
                cell.KangarooTarget ? Constants::KANGAROO_TARGET_ABILITY : "");
    }
}
static const CreationStep generatePath(Creation::GeneratePath, PlaceRoad);

// Once all of them lie there they know their neighbours.
static void DrawRoads() {
    for (PathAbility* path : FieldAssistant::Main().GetCachedItems<PantherPathAbility>()) {
        path->UpdateBorder();
    }
    for (PathAbility* path : FieldAssistant::Main().GetCachedItems<KangarooPathAbility>()) {
        path->UpdateBorder();
    }
}
static const CreationStep drawPath(Creation::GeneratePath, DrawRoads);

// --- how they look

template <class Path>
static bool HasPath(const Slot& slot) {
    return slot.GetAbility<Path>();
}

Area::Test PantherPathAbility::IsSameRoad() const {
    return HasPath<PantherPathAbility>;
}
Area::Test KangarooPathAbility::IsSameRoad() const {
    return HasPath<KangarooPathAbility>;
}

void PathAbility::UpdateBorder() {
    if (const Slot* slot = GetSlot()) {
        Area::DrawBorders(*this, *slot, IsSameRoad());
    }
    BoardArt::Turn(*this, Utils::AngleOf(Direction), "art/paws");
    BoardArt::SetVisible(*this, Direction != Side::Null, "art/paws");
}

void RoadTargetAbility::Collect() {
    Show::Sound(Constants::ROAD_GOAL);
    const Goal goal = GetGoal();
    SessionAssistant::Collect(goal.id, *this, goal.flight);
    Vanish();
}

}  // namespace match3
