#include "journal/training/TrainingItem.h"

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOTraining.h"
#include "core/util/Constants.h"
#include "core/util/UIConstants.h"
#include "engine/base/IfAlive.h"
#include "game/GameController.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/StorageController.h"
#include "journal/training/TrainingController.h"
#include "rewards/UIRewardPopupNew.h"
#include "story/graph/ActionManagerExtention.h"
#include "story/graph/CallbackNode.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace journal {

using story::ActionManager;

NAMES(CutsceneState, NotOpen, Finished)
NAMES(AnimalType, tigers, lions, panthers, zebras, giraffes, rhinos, other)
FIELDS(TrainingItem, key, animalName, animalType, status, notificationIcon, iconPrefab,
       cutsceneObject, upgrade, conditions, rewards)

const settings::Price* TrainingItem::GetCurrentPrice() const {
    const auto step = static_cast<std::size_t>(upgrade.upgrade.currentProgress);
    return step < upgrade.prices.size() ? &upgrade.prices[step] : nullptr;
}

game::ProductsPack* TrainingItem::GetRewards() const {
    game::ProductsPackStorage* packs = game::GameController::ProductPackStorage();
    return packs && !rewards.empty() ? packs->GetPack<game::ProductsPack>(rewards) : nullptr;
}

void TrainingItem::PlayAction() {
    upgrade.upgrade.PlayLevel(
        [this] { TrainingController::Instance()->currentTrainingItem = this; });
}

void TrainingItem::BuyAction() {
    if (const settings::Price* price = GetCurrentPrice()) {
        upgrade.upgrade.TryIncreaseProgressByBuy(*price);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
}

// --- the scene

bool TrainingItem::BringScene() const {
    if (ActionManager::Plays()) {
        return false;
    }
    ui::UIMainControllerExtention::CloseIfMade(core::UIConstants::WINDOW_JOURNAL);
    return story::ActionManagerExtention::ReadFromScriptableObject(
        *ActionManager::Instance(), core::Constants::PATH_TO_TRAINING_CUTSCENE_ACTIONS,
        cutsceneObject, nullptr, ActionManager::Clear::Yes);
}

void TrainingItem::PlayCutSceneAction() {
    if (Finished() || !upgrade.upgrade.IsComplete() || !BringScene()) {
        return;
    }
    analytics::AnalyticsController::Call(
        &analytics::ITrainingHandler::Training,
        {.trainingId = key, .actionId = analytics::AnalyticsConstants::TRAINING_ACTION_FINISHED});
    ActionManager::Instance()->DoStart();
    story::CallbackNode::AtSceneEnd(engine::IfAlive(this, &TrainingItem::GiveOutRewards));
}

void TrainingItem::PlayForceCutSceneAction() {
    if (Finished() && BringScene()) {
        ActionManager::Instance()->DoStart();
    }
}

void TrainingItem::GiveOutRewards() {
    if (Finished()) {
        return;
    }
    cutsceneState = CutsceneState::Finished;
    rewards::UIRewardPopupNew::Claim(GetRewards(), nullptr, ui::UIPopupWindow::Queue::Yes);
}

}  // namespace journal
