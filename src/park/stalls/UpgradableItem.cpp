#include "park/stalls/UpgradableItem.h"

#include <algorithm>

#include "core/graph/Holds.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "settings/levels/AdditionalMatch3Data.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace park {

FIELDS(UpgradableItem, currentProgress, progress, match3Type, match3TypeKey)
FIELDS(UpgradableItemWithConditions, cutsceneObjectName, upgrade, prices, conditions)
FIELDS(UpgradableItemWithPrice, upgrade, prices)

static void Tell(const UpgradableItem::Notice& notice) {
    if (notice) {
        notice();
    }
}

void UpgradableItem::PlayLevel(const Notice& onPlay) const {
    if (IsComplete()) {
        return;
    }
    if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
        screen->StartLevelOf(match3Type, match3TypeKey);
    }
    Tell(onPlay);
}

void UpgradableItem::TryIncreaseProgressByLevelComplete(core::Match3Type type,
                                                        const std::string& key,
                                                        const Notice& onLevel) {
    if (!IsComplete() && type == match3Type && key == match3TypeKey) {
        ++currentProgress;
        Tell(onLevel);
    }
}

void UpgradableItem::TryIncreaseProgressByBuy(const settings::Price& price, const Notice& onBuy) {
    if (IsComplete() ||
        !game::Purse::Instance()->TrySubstractCurrency(price.value, price.currencyType)) {
        return;
    }
    ++currentProgress;
    Tell(onBuy);
    ++game::LevelLines::Instance()->GetMatch3Data(match3TypeKey, match3Type).level;
}

bool UpgradableItemWithConditions::IsReady() const {
    return core::AllHold(conditions);
}

}  // namespace park
