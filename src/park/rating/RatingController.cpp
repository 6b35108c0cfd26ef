/*
 * Turns rating points into levels and pays out a present for each. Points reach the purse through
 * AddRating or another source; the purse's change event leads to LevelUpInTurn, which queues
 * CheckForLevelUp behind the other unasked windows. LevelUp then moves the level and the points
 * together and shows the popup, and closing it starts the check again. `rewarding` is set from
 * LevelUp until that closing and keeps a second level from starting in between. Init has to run
 * first, since it prepares the save and subscribes to the purse.
 */
#include "park/rating/RatingController.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTORating.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/Purse.h"
#include "game/products/IRewardPopup.h"
#include "game/products/NestedWeightedProductsPack.h"
#include "game/products/ProductsPack.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "story/quests/QuestSystem.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UnaskedWindows.h"

namespace park {

using core::SoftCurrencyType;
using game::ProgressData;
using game::Purse;
using game::Saved;

FIELDS(RatingController::LevelGoal, level, pointsNeeded, pack)
FIELDS(RatingController, defaultLevelGoal, overridedGoals, rewardPopupName, autoReceiving)

static const game::StartStep initRating(game::GameStart::InitRating, [](game::Start) {
    if (auto* rating = core::Settings::Find<RatingController>()) {
        rating->Init();
    }
});

void RatingController::Init() {
    auto& progress = Saved<ProgressData>();
    if (!progress.HasCurrency(SoftCurrencyType::Rating)) {
        progress.SetHiddenCurrency(0, SoftCurrencyType::Rating);
    }
    // Levels start at 1, so 0 means that the save has never held one. This comes after the
    // currency exists and before the last line looks for a level that is due.
    if (progress.rt == 0) {
        RepairProgress();
    }
    auto& changes = Purse::Instance()->OnCurrencyChanged;
    // Removing before adding keeps a single subscription when Init runs again; with two, each
    // change would queue the check twice.
    changes.Remove(this, &RatingController::OnCurrencyChanged);
    changes.Add(this, &RatingController::OnCurrencyChanged);
    rewarding = false;
    // Points already in the save raise no change event, so a level that is due from the start has
    // to be looked for here.
    LevelUpInTurn();
}

static int PointsForCompleteQuests() {
    int stars = 0;
    for (const story::Quest* quest : story::QuestSystem::Instance()->AllQuests()) {
        // Quests with a price in another currency earn nothing here. Two complete ones that cost 3
        // and 2 stars give 5 * 50 = 250 points.
        if (quest->IsComplete() && quest->PriceType == SoftCurrencyType::Stars) {
            stars += quest->PriceStars;
        }
    }
    return stars * RatingBalance::QUEST_REWARD;
}

// The save comes from a time before there was a rating. Its quests count, but what they have earned
// exactly for a level is left, so that this one comes with its present.
void RatingController::RepairProgress() {
    const int total = PointsForCompleteQuests();
    int level = 1;
    int left = total;
    // The comparison is strict, so an exact fit stays unspent. With 150 points and goals of 50
    // each, level 2 leaves 100, level 3 leaves 50, and there it stops: those 50 make level 4 due
    // at once.
    while (GetLevelGoal(level + 1).pointsNeeded < left) {
        ++level;
        left -= GetLevelGoal(level).pointsNeeded;
    }
    Saved<ProgressData>().rt = level;
    Saved<ProgressData>().SetCurrency(left, SoftCurrencyType::Rating);
    Report(total, RatingBalance::REPAIR_ACTION_ID);
}

int RatingController::CurrentLevel() const {
    return Saved<ProgressData>().rt;
}

int RatingController::CurrentValue() const {
    return Purse::Instance()->GetCurrency(SoftCurrencyType::Rating);
}

// A level without an entry of its own gets the default goal. The reference points into this asset,
// so it holds only as long as the list is not changed.
const RatingController::LevelGoal& RatingController::GetLevelGoal(int level) const {
    const LevelGoal* own = engine::FindIn(overridedGoals, level, &LevelGoal::level);
    return own ? *own : defaultLevelGoal;
}

// --- more points, and a level

void RatingController::AddRating(int points, const std::string& actionId) {
    if (points != 0 && Purse::Instance()->HasCurrency(SoftCurrencyType::Rating)) {
        Purse::Instance()->AddCurrency(points, SoftCurrencyType::Rating);
        // Reported after the purse has changed, because Report reads the balance itself and should
        // include these points.
        Report(points, actionId);
    }
}

void RatingController::DebugAddCurrency(int points) {
    if (game::GameController::HasInstance()) {
        AddRating(points, "debug");
    }
}

void RatingController::OnCurrencyChanged(SoftCurrencyType type, core::ValueChangedArgs<int>) {
    if (type == SoftCurrencyType::Rating) {
        LevelUpInTurn();
    }
}

bool RatingController::IsLevelDue() const {
    return !rewarding && CurrentValue() >= NextGoal().pointsNeeded;
}

// Behind the presents of the story it would be the third in a row. Until its turn the points stay.
void RatingController::LevelUpInTurn() {
    if (autoReceiving && IsLevelDue()) {
        // `rewarding` is still false while the check waits its turn, so several gains may queue
        // several checks. CheckForLevelUp therefore asks again whether a level is due.
        ui::UnaskedWindows::Add(engine::IfAlive(this, &RatingController::CheckForLevelUp));
    }
}

void RatingController::CheckForLevelUp() {
    if (IsLevelDue()) {
        LevelUp(NextGoal());
    }
}

// Makes one list from either kind of pack: a weighted pack is drawn from anew at each call, a
// plain one gives all it has. A null pack fails both casts and gives an empty list.
static std::vector<game::Product> ProductsOf(game::BaseProductsPack* pack) {
    std::vector<game::Product> products;
    if (auto* drawn = dynamic_cast<game::NestedWeightedProductsPack*>(pack)) {
        std::vector<int> indexes;
        for (const game::Product* product : drawn->GetWeightedProducts(indexes)) {
            products.push_back(*product);
        }
    } else if (auto* plain = dynamic_cast<game::ProductsPack*>(pack)) {
        products = plain->Products();
    }
    return products;
}

// The level counts before its present is seen. Whatever is saved from then on holds both or
// neither, so the game may end at any moment.
void RatingController::LevelUp(const LevelGoal& goal) {
    auto* popup = ui::UIMainController::FindWindow<game::IRewardPopup>(rewardPopupName);
    // Without the popup nothing has been touched yet, so the level stays due for a later check.
    if (!popup) {
        return;
    }
    // Set before the points are taken: a change event from the purse would otherwise find the new
    // level's goal perhaps reached already and queue another present.
    rewarding = true;
    const int level = ++Saved<ProgressData>().rt;
    // Only the goal's points go, the rest count towards the next level: 120 points with a goal of
    // 100 leave 20. `goal` was looked up before the level rose, so it is still the one just
    // reached.
    Purse::Instance()->TrySubstractCurrency(goal.pointsNeeded, SoftCurrencyType::Rating);
    popup->Reward(ProductsOf(goal.pack), std::to_string(level),
                  [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
                      if (self) {
                          self->OnRewardClosed();
                      }
                  });
}

// One gain may have been enough for two levels.
void RatingController::OnRewardClosed() {
    rewarding = false;
    LevelUpInTurn();
}

// --- reports

void RatingController::Report(int points, const std::string& actionId) {
    analytics::AnalyticsController::Call(
        &analytics::IRatingHandler::Rating,
        {.actionId = actionId,
         .pointsCount = points,
         .pointsBalance = Purse::Instance()->GetCurrency(SoftCurrencyType::Rating),
         .ratingLevel = Saved<ProgressData>().rt});
}

}  // namespace park
