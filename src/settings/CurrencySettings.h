#pragma once

#include <set>
#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/Template.h"

namespace settings {

// How the soft currencies look, and with how much of each a player begins.
class CurrencySettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "ui_main:CurrencySettings";

    struct CurrencySettingsItem {
        REFLECTED()
        core::SoftCurrencyType type = core::SoftCurrencyType::Stars;
        engine::PictureName sprite;  // without one it has no counter on the screen
        int startValue = 0;
        engine::Ref<engine::Template> effect;  // flies to the counter with it
    };

    // Every player has these from the start ...
    const std::vector<CurrencySettingsItem>& AvailableCurrency() const { return availableCurrency; }
    // ... and these may come later. Events add theirs while the game runs.
    const std::vector<CurrencySettingsItem>& Currencys() const { return currencys; }

    // Whether every player has it.
    bool HasItem(core::SoftCurrencyType type) const;

    // One that belongs to events has a counter only while one of them runs.
    bool HasCounter(core::SoftCurrencyType type) const;
    void BeginEventWith(core::SoftCurrencyType type) { ofRunningEvents.insert(type); }
    void EndEventWith(core::SoftCurrencyType type) { ofRunningEvents.erase(type); }

    // Empty and null, with an error in the log, for a currency that nobody knows.
    std::string FindSprite(core::SoftCurrencyType type) const;
    const engine::Template* FindEffect(core::SoftCurrencyType type) const;

    // Adds a currency, or changes what the item tells: a sprite, an effect, a start value from 0
    // on.
    void ReplaceItem(const CurrencySettingsItem& item);

    void WhenRead() override;

private:
    const CurrencySettingsItem* Find(core::SoftCurrencyType type) const;

    std::vector<CurrencySettingsItem> availableCurrency;
    std::vector<CurrencySettingsItem> additionalCurrency;
    std::vector<CurrencySettingsItem> currencys;
    std::set<core::SoftCurrencyType> ofRunningEvents;
};

}  // namespace settings
