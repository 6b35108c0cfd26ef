/*
 * Brings in the later parts of a level in one of two ways, chosen by MoveAllLevel(). In the first,
 * MoveField books MoveColumns, which pulls single columns out of nextLevel through ShiftColumn,
 * and DrawNextPart picks a successor whenever a part is used up. In the second, ShowAllLevelParts
 * makes a board for each part when the session starts, and MoveFieldToNextLevel books
 * MoveToNextPart, which advances choosedField and restarts the session. Both bookings wait for
 * Turn::NextPart, so the board is not changed in the middle of a move.
 */
#include "match3/levels/mechanics/SeamlessMatch3MiniLogic.h"

#include <algorithm>

#include "core/util/RandFuncs.h"
#include "engine/motion/Tween.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/PathAbility.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/covers/Water.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(SeamlessMatch3MiniLogic)

static bool HasNextPart(const FieldData& level) {
    return !level.nextLevelSettings.nextLevels.empty();
}

static const KnownMechanic seamless({.name = "Seamless",
                                     .type = SeamlessMatch3MiniLogic::StaticType,
                                     .isWanted = HasNextPart,
                                     .lasts = Lasts::ForTheLevel,
                                     .place = 14});

// Machines on later parts ask for fruit as soon as they are there: the level's goals come first.
void SeamlessMatch3MiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    // MoveAllLevel() and MoveDirection() read this copy, so it has to be set before either is
    // asked.
    first = data.nextLevelSettings;
    if (MoveAllLevel()) {
        SessionAssistant::OnSessionStart.Add(this, &SeamlessMatch3MiniLogic::ShowAllLevelParts);
    } else {
        DrawNextPart();
    }
}

bool SeamlessMatch3MiniLogic::IsComplete() const {
    const LevelLogic* level = SessionAssistant::Logic();
    // This holds only until the first move is made, and only on a board whose seamlessGoal is not
    // above zero.
    return FieldAssistant::Main().fieldData.nextLevelSettings.seamlessGoal <= 0 && level &&
           !level->IsFirstMoveMaked;
}

const FieldData* SeamlessMatch3MiniLogic::NextLevelData() const {
    if (MoveAllLevel()) {
        // With three parts and choosedField at 2, 3 < 3 fails and the answer is null. It is also
        // null before the session starts, while parts is still empty.
        return choosedField + 1 < parts.size() ? &parts[choosedField + 1]->fieldData : nullptr;
    }
    return nextLevel;
}

// --- column by column

void SeamlessMatch3MiniLogic::DrawNextPart() {
    // The candidates are the successors named by the part drawn last, or those of the first part
    // when none has been drawn yet.
    const std::vector<NextLevel>& all =
        nextLevel ? nextLevel->nextLevelSettings.nextLevels : first.nextLevels;
    std::vector<float> weights;
    for (const NextLevel& one : all) {
        weights.push_back(one.Weight());
    }
    // Weights and candidates share their indices. Without candidates nextLevel becomes null and
    // stays so, since DrawWhenUsedUp draws only after a part that exists.
    nextLevel = all.empty() ? nullptr
                            : all[core::RandFuncs::Sample(engine::Random::Rules(), weights)].Data();
    nextLevelOffset = 0;
    ++drawn;
}

void SeamlessMatch3MiniLogic::DrawWhenUsedUp() {
    // A part 9 columns wide is read at offsets 0 to 8; at 9 the next one is drawn, before
    // ShiftColumn reads a cell.
    if (nextLevel && nextLevelOffset == nextLevel->Width()) {
        DrawNextPart();
    }
}

// The two kinds named here take two columns even if their cell gives a smaller width.
static int ColumnsOf(const CellData& cell) {
    const auto kind = static_cast<ChipType>(cell.id);
    const bool coversFour = kind == ChipType::PlateFruits || kind == ChipType::ExplodingBox;
    return std::max(cell.width, coversFour ? 2 : 1);
}

bool SeamlessMatch3MiniLogic::ShiftColumn(Board& board) {
    DrawWhenUsedUp();
    if (!nextLevel) {
        return false;
    }
    std::vector<CellData> column;
    // One column arrives, so one fewer is lacking; the cells in it may then raise the number
    // again. A cell 3 wide sets it to 2, and two plain columns after it bring it to 1 and then 0.
    --columnsToBeWhole;
    for (const LineData& line : nextLevel->lines) {
        column.push_back(line.cells[nextLevelOffset]);
        columnsToBeWhole = std::max(columnsToBeWhole, ColumnsOf(column.back()) - 1);
    }
    ++nextLevelOffset;
    board.Shift(column, drawn);
    return true;
}

void SeamlessMatch3MiniLogic::MoveField(int amount) {
    // Parts on their own boards, and levels that move in another direction, ignore the call.
    if (!MoveAllLevel() && MoveDirection() == match3::MoveDirection::Right) {
        wantedColumns = amount;
        AfterMove::Once(*this, &SeamlessMatch3MiniLogic::MoveColumns, Turn::NextPart);
    }
}

// Ponds, honey, roads and blankets end where cells fly apart.
static void DrawBorders(const Board& board) {
    auto each = [&board]<class Tile>(void (Tile::*draw)()) {
        for (Tile* tile : board.GetCachedItems<Tile>()) {
            (tile->*draw)();
        }
    };
    each(&Water::Initialize);
    each(&HoneyAbility::UpdateBorder);
    each(&PlaidAbility::UpdatePlaidBorder);
    for (PantherPathAbility* road : board.GetCachedItems<PantherPathAbility>()) {
        road->UpdateBorder();
    }
    for (KangarooPathAbility* road : board.GetCachedItems<KangarooPathAbility>()) {
        road->UpdateBorder();
    }
}

// The new columns fly in from the right, and those that leave fly off to the left.
engine::Routine SeamlessMatch3MiniLogic::MoveColumns() {
    constexpr float FarAway = 8;     // outside of the widest screen
    constexpr int SpareColumns = 2;  // behind the panther
    Board& board = FieldAssistant::Main();
    const int most = wantedColumns + SpareColumns;
    int moved = 0;
    // The wanted columns come first, then up to two more while something wide is cut off. If 3 are
    // wanted and the third begins a thing 2 wide, a fourth comes too. The loop ends early when the
    // parts run out.
    while ((moved < wantedColumns || (columnsToBeWhole > 0 && moved < most)) &&
           ShiftColumn(board)) {
        ++moved;
    }
    if (moved == 0) {
        co_return;
    }
    board.Grow();
    // The mechanics are checked against the cells now on the board and the whale settings alone;
    // the other settings keep their defaults.
    FieldData cells;
    cells.lines = board.fieldData.lines;
    cells.whaleKillerSettings = board.fieldData.whaleKillerSettings;
    SessionAssistant::Logic()->CheckMiniLogickRepeatedly(cells);

    std::vector<Slot*> coming;
    // With a width of 9 and 2 columns moved, these are the slots with x of 7 and 8.
    board.GetSlots([&](Slot& slot) { return slot.x >= board.Width() - moved; }, coming);
    engine::Ref<engine::SceneObject> left = &board.Gather(board.CellsLeft());
    engine::Ref<engine::SceneObject> right = &board.Gather(coming);
    // The new columns start far to the right and end at 0, their proper place within the board.
    right->SetPosition({FarAway, 0});
    // Borders are drawn twice: now, while the columns are apart, and once more when they are back
    // on the board.
    DrawBorders(board);
    const float scrolled = static_cast<float>(board.Scrolled()) * Board::slotOffset;
    // The target comes from the whole distance scrolled so far, so steps do not add up rounding
    // errors.
    engine::Tween::MoveX(board, -scrolled, SLOT_FLY_DURATION).SetEase(engine::Ease::InOutQuad);
    engine::Tween::MoveX(left, -FarAway, SLOT_FLY_DURATION).SetEase(engine::Ease::InQuad);
    engine::Tween::MoveX(right, 0, SLOT_FLY_DURATION).SetEase(engine::Ease::OutQuad);
    // The tweens need this time; only then may the old columns go and the new ones return to the
    // board.
    co_await engine::Seconds(SLOT_FLY_DURATION);
    left->Destroy();
    board.PutBack(*right);
    DrawBorders(board);
}

// --- part by part

// Just so far that even the widest screen shows nothing of its neighbours.
static float DistanceFor(const Board& board) {
    constexpr float LeastView = 4.8f, ViewOfRow = 1.15f;
    // Up to a height of 4 the least view decides, as 4 * 1.15 is 4.6; from 5 rows on the height
    // does.
    return std::max(LeastView, ViewOfRow * static_cast<float>(board.Height())) +
           Board::slotOffset / 2 * static_cast<float>(board.Width() + 1);
}

void SeamlessMatch3MiniLogic::ShowAllLevelParts() {
    for (const FieldData* part : FieldAssistant::Main().fieldData.Parts()) {
        // The first part takes the main board that is already there; each later one gets a new
        // board.
        parts.emplace_back(parts.empty() ? &FieldAssistant::Main()
                                         : &FieldAssistant::AddBoard(*part));
        // The largest distance serves for all of them, so SlideTo can place boards by index alone.
        distance = std::max(distance, DistanceFor(*parts.back()));
    }
    ShowParts().Start();
}

void SeamlessMatch3MiniLogic::SlideTo(std::size_t part, float seconds) {
    for (std::size_t i = 0; i < parts.size(); ++i) {
        // Both indices become floats before the subtraction, because unsigned numbers would wrap
        // below zero. For part 2, board 0 stands at -2 * distance and board 2 at 0.
        const float x = (static_cast<float>(i) - static_cast<float>(part)) * distance;
        if (seconds > 0) {
            engine::Tween::MoveX(parts[i], x, seconds).SetEase(engine::Ease::InOutQuad);
        } else {
            parts[i]->Object().SetPosition({x, 0});
        }
    }
}

engine::Routine SeamlessMatch3MiniLogic::ShowParts() {
    constexpr float MoveAllLevelsSpeed = 0.5f;
    // Both holds are locals of the routine, so they last through its waits until it ends.
    BusyHold input = SessionAssistant::inputLock.Take("parts of the level");
    BusyHold animate = SessionAssistant::animate.Take("parts of the level");
    // The view starts at the last part and slides back to the first. With three parts that takes
    // 0.5 * 1.5 * 3 = 2.25 seconds.
    SlideTo(parts.size() - 1, 0);
    co_await Utils::WaitFor(&SessionAssistant::IsFieldShown, 0.5f);
    const float seconds = MoveAllLevelsSpeed * SLOT_FLY_DURATION * static_cast<float>(parts.size());
    SlideTo(0, seconds);
    co_await engine::Seconds(seconds);
    // The later boards stay hidden until MoveToNextPart wakes them.
    for (std::size_t i = 1; i < parts.size(); ++i) {
        parts[i]->Object().SetActive(false);
    }
}

// For parts on their own boards only: the routine indexes parts, which ShowAllLevelParts fills.
void SeamlessMatch3MiniLogic::MoveFieldToNextLevel() {
    AfterMove::Once(*this, &SeamlessMatch3MiniLogic::MoveToNextPart, Turn::NextPart);
}

engine::Routine SeamlessMatch3MiniLogic::MoveToNextPart() {
    if (!NextLevelData()) {
        co_return;
    }
    const engine::Ref<Board> before = parts[choosedField];
    ++choosedField;
    const engine::Ref<Board> next = parts[choosedField];
    // The next board must be visible before the slide, and the old one may vanish only after it.
    // The session restarts last, when the new board is already the one in play.
    next->Object().SetActive(true);
    FieldAssistant::Play(*next);
    SlideTo(choosedField, SLOT_FLY_DURATION);
    co_await engine::Seconds(SLOT_FLY_DURATION);
    before->Object().SetActive(false);
    SessionAssistant::Main().RestartSession();
}

}  // namespace match3
