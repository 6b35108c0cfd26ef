#include "match3/pieces/ColorBottle.h"

#include <cmath>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/KnownBlock.h"
#include "match3/events/Handlers.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/TargetHiddenTask.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/LiquidBottle.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ColorBottle)

static const KnownBlock bottle(ChipType::ColorBottle, [](Slot& slot, const CellData& cell) {
    FieldAssistant::Main().GetNew(Constants::COLOR_BOTTLE, slot, &cell);
});
static const PieceLetter colorBottleLetter(
    "J", "ColorBottle", "bottle for juice",
    [](CellData& cell, int colour) {
        cell.fruit = static_cast<int>(ChipType::ColorBottle);
        cell.bottleTargetColors = engine::Format("{0}", colour);
        cell.bottleCapacity = 10;
    },
    [](const Chip& chip) { return static_cast<const ColorBottle&>(chip).TargetColor(); });

void ColorBottle::Initialize(const CellData* cell) {
    colorEnumeration.clear();
    for (const std::string& word : engine::Split(cell ? cell->bottleTargetColors : "", ',')) {
        if (std::optional<int> colour = engine::ParseNumber<int>(word)) {
            colorEnumeration.push_back(*colour);
        }
    }
    if (colorEnumeration.empty()) {
        Object().Destroy();
        throw std::invalid_argument("a colour bottle without colours");
    }
    auto& liquid = Object().Need<LiquidBottle>();
    liquid.SetCapacity(static_cast<float>(cell->bottleCapacity));
    liquid.OnProccesing.Add(this, &ColorBottle::OnProccesing);
    liquid.OnFilled.Add(this, &ColorBottle::OnFilled);
    liquid.OnEmptied.Add(this, &ColorBottle::OnEmptied);
    SetLiquidSkin();
    SetFilled(0);
    if (SessionAssistant::Logic()) {  // it comes into a level that is played
        CreateTask();
    } else {
        SessionAssistant::OnSessionStart.Add(this, &ColorBottle::CreateTask);
    }
}

bool ColorBottle::Filled() const {
    return Object().Need<LiquidBottle>().Filled();
}

// --- what it wants

void ColorBottle::CreateTask() {
    auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
    if (!level || _activateTask) {
        return;
    }
    const float capacity = Object().Need<LiquidBottle>().Capacity();
    auto& task = level->Make<TargetHiddenTask>(TargetColor(), static_cast<int>(capacity));
    task.target = &Object();
    task.OnUpdate.Add(this, &ColorBottle::OnTaskUpdate);
    _activateTask = &task;
}

void ColorBottle::RemoveTask() {
    auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
    if (level && _activateTask) {
        level->RemoveTask(*_activateTask);
        _activateTask->Remove();
    }
    _activateTask = nullptr;
}

void ColorBottle::OnTaskUpdate(CollectingTask& task) {
    auto& liquid = Object().Need<LiquidBottle>();
    liquid.FillIn(static_cast<float>(task.Collected()) - liquid.FillingProgressLimit());
}

// --- full, and empty again

void ColorBottle::OnFilled(LiquidBottle& liquid) {
    liquid.ProccesSpeed = Constants::COLOR_BOTTLE_UNFILLING_SPEED;
    liquid.FillIn(-liquid.Capacity());
    SessionAssistant::Collect(id, *this, Constants::COLOR_BOTTLE_COLLECT_EFFECT);
}

void ColorBottle::OnEmptied(LiquidBottle& liquid) {
    RemoveTask();
    if (_targetColorIndex + 1 == GetColorCounts()) {
        Leave();
        return;
    }
    ++_targetColorIndex;
    liquid.ProccesSpeed = Constants::COLOR_BOTTLE_FILLING_SPEED;
    SetLiquidSkin();
    CreateTask();
}

void ColorBottle::Leave() {
    Slot* slot = GetSlot();
    Show::Effect(Constants::COLOR_BOTTLE_CLICK_EFFECT, Object().WorldPosition());
    HideChip();
    EventManager::Notify(&IColorBottleDestroyHandler::OnBottleDestroy, slot);
}

void ColorBottle::WhenDestroyed() {
    RemoveTask();
    Chip::WhenDestroyed();
}

// --- looks

void ColorBottle::SetLiquidSkin() {
    BoardArt::Show(*this, SpriteListResource::Get("BottleJuices", TargetColor()), "art/liquid");
    BoardArt::Show(*this, SpriteListResource::Get("BottleLabels", TargetColor()), "art/label");
}

void ColorBottle::OnProccesing(LiquidBottle& liquid) {
    SetFilled(liquid.FillingProgress() / liquid.Capacity());
}

// The foam lies on the juice and is as wide as the round bottle there.
void ColorBottle::SetFilled(float filled) {
    constexpr float Bottom = 0.08f, Top = 0.77f, Neck = 0.25f;  // in the picture
    constexpr float PictureHeight = Board::slotOffset;
    const float fromMiddle = 2 * filled - 1;
    const float width = std::max(std::sqrt(1 - fromMiddle * fromMiddle), Neck);
    const float level = engine::Mix(Bottom, Top, filled);
    BoardArt::Fill(*this, level, "art/liquid");
    BoardArt::SetVisible(*this, filled > 0, "art/foam");
    BoardArt::SetScale(*this, width, "art/foam");
    BoardArt::MoveTo(*this, engine::Vec2(0, (level - 0.5f) * PictureHeight), "art/foam");
}

}  // namespace match3
