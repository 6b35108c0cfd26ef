#include "shop/UICurrencyController.h"

#include "core/util/InstantiateExtension.h"
#include "core/util/Settings.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "settings/CurrencySettings.h"

namespace shop {

using core::SoftCurrencyType;

FIELDS(UICurrencyController, templateItem, preGeneratedItems, gameUI)

static bool HasCounter(SoftCurrencyType type) {
    const auto* settings = core::Settings::Find<settings::CurrencySettings>();
    return !settings || settings->HasCounter(type);
}

void UICurrencyController::GenerateCurrency() {
    if (isGenerated || !game::Purse::HasInstance()) {
        return;
    }
    for (auto& [type, amount] : game::Saved<game::ProgressData>().Currency()) {
        if (HasCounter(type)) {
            GetCurrencyItem(type);
        }
    }
    isGenerated = true;
    WhenEnabled();
}

UICurrencyItem* UICurrencyController::GetCurrencyItemWithoutCreation(SoftCurrencyType type) const {
    auto found = items.find(static_cast<int>(type));
    return found == items.end() ? nullptr : found->second.Get();
}

UICurrencyItem* UICurrencyController::GetCurrencyItem(SoftCurrencyType type) {
    UICurrencyItem* there = GetCurrencyItemWithoutCreation(type);
    if (!there) {
        there = TakeOrMake(type);
        items[static_cast<int>(type)] = there;
    }
    return there;
}

UICurrencyItem* UICurrencyController::TakeOrMake(SoftCurrencyType type) {
    for (const auto& placed : preGeneratedItems) {
        if (placed && placed->type == type) {
            placed->SetImage(type);
            return placed;
        }
    }
    UICurrencyItem& copy = core::InstantiateExtension::InstantiateClone(
        *templateItem, core::Sibling::SetAsLastSibling);
    copy.SetType(type);
    if (gameUI) {
        copy.SetButtonAction([window = gameUI, type] { window->OnCurrencyButtonClick(type); });
    }
    return &copy;
}

void UICurrencyController::OnCurrencyChanged(SoftCurrencyType type,
                                             core::ValueChangedArgs<int> change) {
    if (HasCounter(type)) {
        GetCurrencyItem(type)->SetText(std::to_string(change.New));
    }
}

void UICurrencyController::ShowAmounts() {
    for (auto& [number, counter] : items) {
        auto type = static_cast<SoftCurrencyType>(number);
        counter->Object().SetActive(game::Purse::Instance()->HasCurrency(type) && HasCounter(type));
        ShowAmount(type);
    }
}

void UICurrencyController::ShowAmount(SoftCurrencyType type) {
    GetCurrencyItem(type)->SetText(std::to_string(game::Purse::Instance()->GetCurrency(type)));
}

void UICurrencyController::WhenEnabled() {
    game::Purse* purse = game::Purse::Instance();
    if (isGenerated && purse) {
        purse->OnCurrencyChanged.Remove(this, &UICurrencyController::OnCurrencyChanged);
        purse->OnCurrencyChanged.Add(this, &UICurrencyController::OnCurrencyChanged);
        purse->OnUpdateCurrencyChanged.Remove(this, &UICurrencyController::ShowAmounts);
        purse->OnUpdateCurrencyChanged.Add(this, &UICurrencyController::ShowAmounts);
        ShowAmounts();
    }
}

void UICurrencyController::WhenDisabled() {
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Remove(this, &UICurrencyController::OnCurrencyChanged);
        purse->OnUpdateCurrencyChanged.Remove(this, &UICurrencyController::ShowAmounts);
    }
}

}  // namespace shop
