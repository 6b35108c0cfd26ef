#include "game/products/BaseProductSource.h"
#include "game/products/SingleSource.h"
#include "park/stalls/BuildManager.h"

// Stalls that are given as presents.

namespace park {

class BusinessSource : public game::SingleSource {
    REFLECTED(game::SingleSource)

    const std::string& BusinessName() const { return m_BusinessName; }

    bool IsOwned() const override {
        const BusinessItem* item = Item();
        return item && item->IsOwned();
    }
    void DoAction(int) override {
        if (BusinessItem* item = Item()) {
            item->GiveForFree();
        }
    }

private:
    BusinessItem* Item() const {
        BuildManager* stalls = BuildManager::Instance();
        return stalls ? stalls->GetItemById(m_BusinessName) : nullptr;
    }

    std::string m_BusinessName;
};

// Its number is the place of a business in the settings: that comes with all its levels.
class BusinessUpgradeProductSource : public game::BaseProductSource {
    REFLECTED(game::BaseProductSource)

    void DoAction(int number) override {
        BuildManager& manager = *BuildManager::Instance();
        if (number < 0 || static_cast<std::size_t>(number) >= manager.items.size()) {
            return;
        }
        BusinessItem& item = *manager.items[static_cast<std::size_t>(number)];
        item.GiveForFree();
        item.SetLevel(item.maxLvl - 1);
        manager.upgradeFUEWatched = true;
    }
};

FIELDS(BusinessSource, m_BusinessName)
FIELDS(BusinessUpgradeProductSource)

}  // namespace park
