#include "match3/levels/mechanics/HiddenElemMiniLogic.h"

#include <array>

#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/covers/Gnome.h"
#include "match3/covers/Jelly.h"
#include "match3/goals/CollectItemData.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(HiddenElemMiniLogic)

static const KnownMechanic photo(
    {.name = "HiddenElements",
     .type = HiddenElemMiniLogic::StaticType,
     .isWanted = [](const FieldData& level) { return !level.photoFragments.empty(); },
     .place = 5});

void HiddenElemMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    _prevJelliesCount = -1;
    _needCount = FieldAssistant::Main().GetCachedItemsCount(Gnome::StaticType());
}

void HiddenElemMiniLogic::ResetAll() {
    LevelMiniLogic::ResetAll();
    _prevJelliesCount = -1;
    _needCount = 0;
}

bool HiddenElemMiniLogic::IsComplete() const {
    return !FieldAssistant::Main().HasCachedItems<Gnome>();
}

void HiddenElemMiniLogic::EachStep() {
    if (_needCount == 0 || !SessionAssistant::IsPlaying()) {
        return;
    }
    const int jellies = FieldAssistant::Main().GetCachedItemsCount(Jelly::StaticType());
    if (jellies == _prevJelliesCount) {
        return;
    }
    _prevJelliesCount = jellies;
    for (Gnome* gnome : FieldAssistant::Main().GetCachedItems<Gnome>()) {
        if (!gnome->IsUnderJelly()) {
            gnome->Crush();
            CollectGnome(*gnome);
        }
    }
}

// It flies to its goal itself, and gets as small as that there.
void HiddenElemMiniLogic::CollectGnome(Gnome& gnome) {
    constexpr std::array sizes{0.48f, 0.24f, 0.16f, 0.13f};
    FieldAssistant::Main().RemoveCachedItem(gnome);
    const CollectItemData item{.id = static_cast<int>(ChipType::PhotoPart),
                               .item = &gnome.Object(),
                               .bornPos = gnome.Object().WorldPosition(),
                               .upScale = sizes[gnome.size % sizes.size()]};
    if (!SessionAssistant::Logic()->Collect(item)) {
        gnome.Object().Destroy();
    }
}

}  // namespace match3
