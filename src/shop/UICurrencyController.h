#pragma once

#include <map>
#include <vector>

#include "core/util/ValueChangedArgs.h"
#include "shop/UICurrencyItem.h"
#include "ui/screen/IGameScreen.h"

namespace shop {

// The counters of all currencies on a screen. They follow what the player has. Those that have no
// place of their own are made when somebody asks for them.
class UICurrencyController : public engine::Component {
    REFLECTED(engine::Component)

    bool isGenerated = false;
    engine::Ref<UICurrencyItem> templateItem;
    engine::Refs<UICurrencyItem> preGeneratedItems;
    std::map<int, engine::Ref<UICurrencyItem>> items;  // by the currency's number
    engine::Ref<ui::IGameScreen> gameUI;  // hears of clicks on counters; may be missing

    // One for each currency that the player has.
    void GenerateCurrency();
    // Also what was added without a word. Where the player has none of it the counter is hidden.
    void ShowAmounts();
    void ShowAmount(core::SoftCurrencyType type);
    UICurrencyItem* GetCurrencyItem(core::SoftCurrencyType type);  // made when it is missing
    UICurrencyItem* GetCurrencyItemWithoutCreation(core::SoftCurrencyType type) const;
    void OnCurrencyChanged(core::SoftCurrencyType type, core::ValueChangedArgs<int> change);

    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    UICurrencyItem* TakeOrMake(core::SoftCurrencyType type);
};

}  // namespace shop
