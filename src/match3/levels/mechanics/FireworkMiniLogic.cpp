#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/events/Handlers.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"
#include "match3/pieces/Firework.h"

namespace match3 {

// Has fireworks come among the new pieces while there are fewer than the level wants.
class FireworkMiniLogic : public LevelMiniLogic, public IChipEventHandler {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override {
        LevelMiniLogic::Initialize(data);
        _bornChance = data.cornSettings.chance;
        _maxOnField = data.cornSettings.max;
        EventManager::AddHandler(this);
        Count();
    }

    bool IsComplete() const override { return true; }

    void OnCreated(Chip& chip) override { CountIf(chip); }
    void OnDestroyed(Chip& chip) override { CountIf(chip); }
    void BeforeDestroyed() override { ChipSet::RemoveChip(Drawn); }  // the next part may want none

private:
    static constexpr int Drawn = static_cast<int>(GsChipType::Firework);

    void CountIf(const Chip& chip) {
        if (dynamic_cast<const Firework*>(&chip)) {
            Count();
        }
    }

    void Count() {
        const int there = FieldAssistant::Main().GetCachedItemsCount(Firework::StaticType());
        const bool wantsMore = there < _maxOnField;
        if (wantsMore && !ChipSet::HasChip(Drawn)) {
            ChipSet::AddExtraChip(Drawn, _bornChance);
        } else if (!wantsMore) {
            ChipSet::RemoveChip(Drawn);
        }
    }

    int _bornChance = 0;  // its weight among the others
    int _maxOnField = 0;
};

FIELDS(FireworkMiniLogic)

static bool WantsFireworks(const FieldData& level) {
    return level.cornSettings.chance != 0 || level.cornSettings.max != 0;
}

static const KnownMechanic fireworks({.name = "Fireworks",
                                      .type = FireworkMiniLogic::StaticType,
                                      .isWanted = WantsFireworks,
                                      .place = 7});

}  // namespace match3
