#include "assets/AssetBundleObject.h"
#include "core/util/Settings.h"
#include "events/CompositeEventItem.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "settings/CurrencySettings.h"

// Events with a currency that not every player has.

namespace events {

using core::SoftCurrencyType;

// From now on it is counted.
static void BeginToCount(SoftCurrencyType type, int startValue) {
    game::Purse& purse = *game::Purse::Instance();
    if (!purse.HasCurrency(type)) {
        game::GameController::Instance()->GetProgress().SetHiddenCurrency(startValue, type);
        purse.UpdateCurrencyChanged();
    }
}

// ... and shown where there is a counter for it.
static void BeginToShow(SoftCurrencyType type) {
    core::Settings::Get<settings::CurrencySettings>().BeginEventWith(type);
    game::Purse& purse = *game::Purse::Instance();
    const int balance = purse.GetCurrency(type);
    purse.InvokeCurrencyChanged(type, {balance, balance});
}

// What the player has left stays his; only the counter goes.
static void EndCount(SoftCurrencyType type) {
    core::Settings::Get<settings::CurrencySettings>().EndEventWith(type);
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->UpdateCurrencyChanged();
    }
}

// Uses one that there is, as it is.
class CurrencyPart : public EventPart {
    REFLECTED(EventPart)

    SoftCurrencyType currencyType = SoftCurrencyType::Stars;
    bool isHidden = false;  // the park has no counter for it

    void OnInit() override {
        if (EventItem->IsEventEnd()) {
            return;
        }
        BeginToCount(currencyType, 0);
        if (!isHidden) {
            BeginToShow(currencyType);
        }
    }
    void EndEvent() override { EndCount(currencyType); }
    void OnReset() override { EndCount(currencyType); }
    void Save(EventData::SEvent& record) const override { record.currencyType = currencyType; }
};

// Makes one its own, with a picture of the event, and a fresh start each time.
class OverridedCurrencyPart : public EventPart {
    REFLECTED(EventPart)

    bool resetOnStart = true;
    SoftCurrencyType type = SoftCurrencyType::Stars;
    engine::PictureName sprite;            // without one it keeps its own
    engine::Ref<engine::Template> effect;  // flies to the counter with it; the same
    int startValue = 0;

    void OnInit() override {
        BeginToCount(type, startValue);  // also for what the end makes of the rest
        if (!EventItem->IsEventEnd()) {
            core::Settings::Get<settings::CurrencySettings>().ReplaceItem(
                {type, sprite, startValue, effect});
            BeginToShow(type);
        }
    }
    void StartEvent() override {
        if (resetOnStart) {
            game::Purse::Instance()->SetCurrency(startValue, type);
        }
    }
    void EndEvent() override { EndCount(type); }
    void OnReset() override { EndCount(type); }
    void Save(EventData::SEvent& record) const override { record.currencyType = type; }
};

FIELDS(CurrencyPart, currencyType, isHidden)
FIELDS(OverridedCurrencyPart, resetOnStart, type, sprite, effect, startValue)

}  // namespace events
