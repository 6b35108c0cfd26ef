#include "shop/UICurrencyController.h"

#include "core/util/InstantiateExtension.h"
#include "game/GameController.h"
#include "mainscreen/UIGameWindow.h"

namespace shop {

using core::SoftCurrencyType;
using game::GameController;

FIELDS(UICurrencyController, templateItem, preGeneratedItems, gameUI)

void UICurrencyController::GenerateCurrency() {
    GameController* game = GameController::Instance();
    if (isGenerated || !game) {
        return;
    }
    for (auto& [type, amount] : game->GetProgress().Currency()) {
        GetCurrencyItem(type);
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
    GetCurrencyItem(type)->SetText(std::to_string(change.New));
}

void UICurrencyController::ShowAmounts() {
    const GameController& game = *GameController::Instance();
    for (auto& [number, counter] : items) {
        auto type = static_cast<SoftCurrencyType>(number);
        counter->Object().SetActive(game.HasCurrency(type));
        ShowAmount(type);
    }
}

void UICurrencyController::ShowAmount(SoftCurrencyType type) {
    GetCurrencyItem(type)->SetText(std::to_string(GameController::Instance()->GetCurrency(type)));
}

void UICurrencyController::WhenEnabled() {
    GameController* game = GameController::Instance();
    if (isGenerated && game) {
        game->OnCurrencyChanged.Remove(this, &UICurrencyController::OnCurrencyChanged);
        game->OnCurrencyChanged.Add(this, &UICurrencyController::OnCurrencyChanged);
        ShowAmounts();
    }
}

void UICurrencyController::WhenDisabled() {
    if (GameController* game = GameController::Instance()) {
        game->OnCurrencyChanged.Remove(this, &UICurrencyController::OnCurrencyChanged);
    }
}

}  // namespace shop
