#include <algorithm>
#include <set>

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "events/CompositeEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/files/LevelTasks.h"
#include "ui/windows/UIMainController.h"

namespace events {

using match3::CellData;
using match3::ChipType;
using match3::FieldData;
using Colours = std::vector<int>;

// Puts a piece of its event in the place of one colour of each level, but never of one that a goal
// or anything on the board wants:
//
//     - ChangeChipPart needID 1002
class ChangeChipPart : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    int needID = -1;  // by which chip sets draw the piece

    void OnInit() override {
        match3::FieldAssistant::OnStartCreateField.Add(this, &ChangeChipPart::OnStartCreateField);
    }
    void OnReset() override { match3::FieldAssistant::OnStartCreateField.RemoveAll(this); }

private:
    void OnStartCreateField();
    void SetChipOnLevel(FieldData& level, int selectedChipID) const;
};

FIELDS(ChangeChipPart, needID)

// --- what a level wants

static Colours GoalsOf(const FieldData& level) {
    Colours goals;
    for (const match3::Goal& goal : match3::LevelTasks::Wanted(level)) {
        goals.push_back(goal.colorId);
    }
    return goals;
}

static void AddListed(const std::string& list, Colours& wanted) {
    for (const std::string& word : engine::Split(list, ',')) {
        wanted.push_back(engine::ParseNumber<int>(word).value_or(-1));
    }
}

static void AddWanted(const CellData& cell, Colours& wanted) {
    wanted.push_back(cell.colorBoxTarget);
    const auto piece = static_cast<ChipType>(cell.id);
    const auto chip = static_cast<ChipType>(cell.fruit);
    if (piece == ChipType::DragonRocket || piece == ChipType::WhaleKiller ||
        piece == ChipType::ColoredUmbrella) {
        wanted.push_back(cell.fruit);
    } else if (piece == ChipType::ColoredItem) {
        AddListed(cell.coloredItemTargetColors, wanted);
    } else if (piece == ChipType::ExplodingBox) {
        std::ranges::copy(cell.explodingBoxColors.values, std::back_inserter(wanted));
    }
    if (chip == ChipType::ColorBottle) {
        AddListed(cell.bottleTargetColors, wanted);
    } else if (chip == ChipType::Lawnmower) {
        wanted.push_back(cell.lawnmowerTargetColor);
    }
}

// With all parts that may follow. Those may lead back to the first.
static void AddWanted(const FieldData& level, std::set<const FieldData*>& seen, Colours& wanted) {
    if (!seen.insert(&level).second) {
        return;
    }
    for (const match3::LineData& line : level.lines) {
        for (const CellData& cell : line.cells) {
            AddWanted(cell, wanted);
        }
    }
    for (const match3::NextLevel& next : level.nextLevelSettings.nextLevels) {
        if (const FieldData* data = next.Data()) {
            AddWanted(*data, seen, wanted);
        }
    }
}

// --- the change

static bool IsEdited() {
    const auto* editor = ui::UIMainController::FindMadeWindow("CreatorPopup");
    return editor && !editor->IsWindowCompletelyClosed();
}

void ChangeChipPart::OnStartCreateField() {
    if (!EventItem->IsStarted() || !EventItem->IsAvailableAndInited() || IsEdited()) {
        return;
    }
    FieldData& level = match3::FieldAssistant::Main().fieldData;
    Colours wanted = GoalsOf(level);
    const bool isThere = std::ranges::count(wanted, needID) > 0 ||
                         std::ranges::count(level.fruits, needID, &match3::Fruit::num) > 0;
    std::set<const FieldData*> seen;
    AddWanted(level, seen, wanted);
    Colours possibleChips;
    for (const match3::Fruit& fruit : level.fruits) {
        if (std::ranges::count(wanted, fruit.num) == 0) {
            possibleChips.push_back(fruit.num);
        }
    }
    if (!isThere && !possibleChips.empty()) {
        SetChipOnLevel(level, engine::Random::Rules().Pick(possibleChips));
    }
}

void ChangeChipPart::SetChipOnLevel(FieldData& level, int selectedChipID) const {
    for (match3::Fruit& fruit : level.fruits) {
        if (fruit.num == selectedChipID) {
            fruit.num = match3::PieceNumber{needID};
        }
    }
    for (match3::LineData& line : level.lines) {
        for (CellData& cell : line.cells) {
            if (cell.fruit == selectedChipID) {
                cell.fruit = needID;
            }
        }
    }
}

}  // namespace events
