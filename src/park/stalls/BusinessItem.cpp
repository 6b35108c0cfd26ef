#include "park/stalls/BusinessItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBusiness.h"
#include "core/util/Constants.h"
#include "engine/data/Assets.h"
#include "engine/data/FieldText.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/StorageController.h"
#include "park/rating/RatingController.h"
#include "park/stalls/BuildManager.h"
#include "park/stalls/BusinessBuilding.h"
#include "park/stalls/IncomeCounter.h"
#include "ui/badges/UINotificationController.h"

namespace park {

using analytics::AnalyticsConstants;
using analytics::IBusinessHandler;

NAMES(BusinessItem::State, Locked, Available, AvailableFree, Built, Gift)
NAMES(BusinessItem::BuildType, Big, Small)
NAMES(BusinessItem::Type, Food, Fun, Store)
FIELDS(BusinessItem, id, productId, avatarIcon, storeIcon, grayStoreIcon, maxLvl, price, buildType,
       type, state, currencyType, upgrades)

void BusinessItem::Init() {
    std::string building =
        "park:" + std::string(core::Constants::PATH_TO_BUSINESS_PREFABS) + "/" + id;
    if (engine::Assets::Has(building)) {
        BusinessBuildingPrefab = engine::Assets::Get<engine::Template>(building);
    }
    CurrentState = state;
}

// --- it comes, stands, goes

bool BusinessItem::Build() {
    const bool isPaid = !IsBought();
    if (isPaid && !game::Purse::Instance()->TrySubstractCurrency(price, currencyType)) {
        return false;
    }
    TakeWhatIsReady();
    CurrentState = State::Built;
    OnBuildAction();
    if (isPaid) {
        RatingController::AddRating(RatingBalance::BUSINESS_REWARD,
                                    RatingBalance::BUSINESS_ACTION_ID);
        Report(AnalyticsConstants::BUSINESS_ACTION_BUY);
    }
    Report(AnalyticsConstants::BUSINESS_ACTION_BUILD);
    if (isPaid && !productId.empty()) {
        ReportPaid();
    }
    return true;
}

void BusinessItem::Remove() {
    TakeWhatIsReady();
    BuildZoneID = -1;
    CurrentState = State::AvailableFree;
    if (BusinessBuilding) {
        Report(AnalyticsConstants::BUSINESS_ACTION_REMOVED);
        BusinessBuilding->Object().Destroy();
    }
}

void BusinessItem::Unlock() {
    CurrentState = State::Available;
    Report(AnalyticsConstants::BUSINESS_ACTION_AVAILABLE);
}

void BusinessItem::GiveForFree() {
    if (!IsOwned()) {
        CurrentState = State::AvailableFree;
    }
}

// --- it becomes better

void BusinessItem::Upgrade() {
    if (CurrentLevel < maxLvl - 1) {
        OnUpgrade();
        Report(AnalyticsConstants::BUSINESS_ACTION_UPGRADE);
    }
}

void BusinessItem::SetLevel(int level) {
    CurrentLevel = std::clamp(level, 0, maxLvl - 1);
    if (BusinessBuilding) {
        BusinessBuilding->UpdateSkin();
    }
}

UpgradableItemWithConditions* BusinessItem::GetCurrentUpgradeItem() {
    auto level = static_cast<std::size_t>(CurrentLevel);
    return level < upgrades.size() ? &upgrades[level] : nullptr;
}

void BusinessItem::IncreaseProgressByPlay() {
    if (UpgradableItemWithConditions* step = GetCurrentUpgradeItem()) {
        step->upgrade.PlayLevel([this] { BuildManager::Instance()->currentBusinessItem = this; });
    }
}

void BusinessItem::IncreaseProgressByBuy(const settings::Price& paid) {
    if (UpgradableItemWithConditions* step = GetCurrentUpgradeItem()) {
        step->upgrade.TryIncreaseProgressByBuy(paid, [this] { OnBuyProgress(); });
    }
}

// All steps share one line: what the earlier ones took doesn't count again.
void BusinessItem::CountProgress(int wonLevels) {
    UpgradableItemWithConditions* current = GetCurrentUpgradeItem();
    for (UpgradableItemWithConditions& step : upgrades) {
        if (&step == current) {
            step.upgrade.currentProgress = std::clamp(wonLevels, 0, step.upgrade.progress);
            return;
        }
        wonLevels -= step.upgrade.progress;
    }
}

// --- what it brings

void BusinessItem::Action() {
    Report(AnalyticsConstants::BUSINESS_ACTION_USE);
}

bool BusinessItem::activeCloud() const {
    return m_activeCloud &&
           !(BusinessBuilding && BusinessBuilding->state == BusinessBuilding::State::Disable);
}

void BusinessItem::SetActiveCloud(bool active) {
    m_activeCloud = active;
    if (BusinessBuilding && BusinessBuilding->state != BusinessBuilding::State::Disable) {
        BusinessBuilding->UpdateSkin();
    }
}

void BusinessItem::ForgetBadge() const {
    if (auto* badges = ui::UINotificationController::Instance()) {
        badges->RemoveNotifier(ui::UINotificationNames::BusinessNode, id);
    }
}

void BusinessItem::Pay(core::SoftCurrencyType income, int amount) const {
    game::Purse& purse = *game::Purse::Instance();
    purse.AddCurrencyWithoutUpdate(amount, income);
    game::DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(income), amount,
                         purse.GetCurrency(income))
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_COLLELCT,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .For(id, "business")
        .Report(game::Moved::Won);
    BuildManager::Instance()->Object().GetOrAdd<IncomeCounter>().Count(income, amount);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

// --- statistics

void BusinessItem::Report(const std::string& action) const {
    struct Operation {
        const char* action;
        void (IBusinessHandler::*call)(const analytics::DTOBusiness&);
    };
    static constexpr Operation Operations[] = {
        {AnalyticsConstants::BUSINESS_ACTION_USE, &IBusinessHandler::BusinessUse},
        {AnalyticsConstants::BUSINESS_ACTION_BUILD, &IBusinessHandler::BusinessBuild},
        {AnalyticsConstants::BUSINESS_ACTION_BUY, &IBusinessHandler::BusinessBuy},
        {AnalyticsConstants::BUSINESS_ACTION_REMOVED, &IBusinessHandler::BusinessRemove},
        {AnalyticsConstants::BUSINESS_ACTION_UPGRADE, &IBusinessHandler::BusinessUpgrade},
        {AnalyticsConstants::BUSINESS_ACTION_AVAILABLE, &IBusinessHandler::BusinessUnlock}};
    analytics::DTOBusiness record{.businessId = id, .actionId = action, .level = CurrentLevel};
    if (action == AnalyticsConstants::BUSINESS_ACTION_USE) {
        record.businessItem = this;
    }
    if (action == AnalyticsConstants::BUSINESS_ACTION_BUY) {
        record.currencySpent[currencyType] = price;
    }
    for (const Operation& operation : Operations) {
        if (action == operation.action) {
            analytics::AnalyticsController::Call(operation.call, record);
        }
    }
}

void BusinessItem::ReportPaid() const {
    constexpr int Store = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_STORE;
    const char* place = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION;
    game::DTOProduct::Coins(price)
        .At(Store, place)
        .For(productId, "business")
        .Report(game::Moved::Spent);
    game::DTOProduct::Of(
        {AnalyticsConstants::GS_PRODUCT_FOODCART_ID, AnalyticsConstants::GS_PRODUCT_FOODCART}, 1, 1)
        .At(Store, place)
        .Costing(price)
        .Report(game::Moved::Bought);
}

}  // namespace park
