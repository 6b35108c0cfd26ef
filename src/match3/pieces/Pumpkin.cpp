#include "match3/pieces/Pumpkin.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/DummyChip.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/LiquidBottle.h"
#include "match3/powerups/Blast.h"

namespace match3 {

FIELDS(Pumpkin)

static const KnownPiece pumpkin({.inCells = {ChipType::Pumpkin}, .place = Pumpkin::Place});
static const PieceLetter pumpkinLetter("Pu", "Pumpkin",
                                       "pumpkin over four cells, the upper left one",
                                       [](CellData& cell) {
                                           cell.id = static_cast<int>(ChipType::Pumpkin);
                                           cell.width = cell.height = 2;
                                           cell.pumpkinCapacity = 5;
                                       });

void Pumpkin::Place(Slot& corner, const CellData& cell) {
    auto* made = ContentAssistant::GetItem<Pumpkin>(Constants::PUMPKIN_CHIP);
    if (!made) {
        return;
    }
    const int width = std::max(cell.width, 1), height = std::max(cell.height, 1);
    for (Slot* there : FieldAssistant::Main().GetArea(corner, width, height)) {
        DummyChip::Place(*there, *made);
    }
    made->Initialize(width, height, cell.pumpkinCapacity);
}

// It hangs below its upper left piece, and is drawn over the middle of its cells.
void Pumpkin::Initialize(int width, int height, int capacity) {
    _width = width;
    _height = height;
    constexpr float HalfCell = Board::slotOffset / 2;
    Object().SetPosition(engine::Vec2(static_cast<float>(width - 1) * HalfCell,
                                      static_cast<float>(1 - height) * HalfCell));
    BoardArt::SetScale(*this, static_cast<float>(std::min(width, height)), "art/body");
    auto& juice = Object().Need<LiquidBottle>();
    juice.SetCapacity(static_cast<float>(capacity));
    juice.OnProccesing.Add(this, &Pumpkin::ShowJuice);
    juice.OnFilled.Add(this, &Pumpkin::OnFilled);
    ShowJuice(juice);
}

void Pumpkin::ShowJuice(LiquidBottle& juice) {
    constexpr float Bottom = 0.09f, Top = 0.78f;  // of the pumpkin in its picture
    const float filled = juice.FillingProgress() / std::max(juice.Capacity(), 1.f);
    BoardArt::Fill(*this, filled < 1 ? engine::Mix(Bottom, Top, filled) : 1, "art/body/juice");
}

// --- hits

void Pumpkin::OnFillTriggerReaction() {
    auto& juice = Object().Need<LiquidBottle>();
    if (SessionAssistant::IsPlaying() && !juice.Filled()) {
        Show::Clip(*this, "attack");
        juice.FillIn(1);
    }
}

bool Pumpkin::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        OnFillTriggerReaction();
    }
    return true;
}

bool Pumpkin::OnMatchNear(int) {
    OnFillTriggerReaction();
    return true;
}

// --- its end

void Pumpkin::OnFilled(LiquidBottle&) {
    AfterMove::Once(*this, &Pumpkin::DestroyField);
}

engine::Routine Pumpkin::DestroyField() {
    constexpr double SecondsToTremble = 0.5, SecondsOfRest = 0.5;
    constexpr int CellsAtOnce = 8;
    Show::Clip(*this, "RainbowDefeat");
    co_await engine::Seconds(SecondsToTremble);
    const Cell middle{X() + (_width - 1) / 2, Y() - _height / 2};
    Show::Effect(Constants::RAINBOW_MIX_CRUSH_EFFECT, Object().WorldPosition());
    BoardArt::SetVisible(*this, false);
    int hit = 0;
    for (engine::Ref<Slot>& slot : Blast::NearestFirst(middle)) {
        slot->ProcessExplode({});
        if (++hit % CellsAtOnce == 0) {
            co_await engine::NextStep();
        }
    }
    co_await engine::Seconds(SecondsOfRest);
    Vanish();
}

}  // namespace match3
