#include "story/quests/Quest.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOQuest.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/EventManager.h"
#include "core/util/SavedTime.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/ProductsPackStorage.h"
#include "park/buildings/LocationController.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManagerExtention.h"
#include "story/quests/QuestSystem.h"
#include "story/quests/QuestXml.h"
#include "story/quests/TrackQuestCompletedNode.h"

namespace story {

using core::DateTimeUtils;
using core::SoftCurrencyType;

NAMES(Quest::State, Locked, Available, Building, Complete)

constexpr const char* NextDay = "NEXTDAY";

// --- reading

void Quest::ReadXml(const engine::Xml& xml) {
    QuestXml quest(xml);
    Id = quest.Required("id");
    GroupId = xml.Attribute("groupId", Id);
    IconId = xml.Attribute("icon");
    QuestsOnStart = QuestXml::Split(quest.Required("questsOnStart"));
    QuestsOnFinish = QuestXml::Split(quest.Required("questsOnFinish"));
    TotalDuration = Duration = quest.Whole("duration", 0);
    ActionsOnAvailable = xml.Attribute("onavailable");
    ActionsOnStart = xml.Attribute("onstart");
    ActionsOnFinish = xml.Attribute("onfinish");
    Autostart = quest.Flag("autostart", false);
    EventsQuest = quest.Flag("eventsquest", false);
    SpeedUpCharacter = xml.Attribute("speedupcharacter");
    QuestRewardPackId = xml.Attribute("questRewardPackId");
    PriceType = quest.Currency("priceType", SoftCurrencyType::Stars);
    PriceStars = quest.Whole("priceStars", 0);
    if (PriceStars > 0) {
        PriceCurrency[PriceType] = PriceStars;
    }
    ReadPrice(xml);
}

// What it costs besides: "currency" elements behind the first "levelcurrency".
void Quest::ReadPrice(const engine::Xml& xml) {
    bool isBehind = false;
    QuestXml::EachBelow(xml, [&](const engine::Xml& element) {
        isBehind = isBehind || element.name == "levelcurrency";
        if (!isBehind || element.name != "currency") {
            return;
        }
        QuestXml row(element);
        SoftCurrencyType type = row.Currency("type", SoftCurrencyType::Stars);
        int amount = row.Whole("value", 0);
        PriceCurrency[type] += amount;
    });
}

// --- its way

// Behind a scene that plays already, never in its place: none is lost.
bool Quest::Play(const std::string& scene) const {
    ActionManager* manager = ActionManager::Instance();
    return manager && ActionManagerExtention::ReadFromScriptableObject(
                          *manager, scene, const_cast<Quest*>(this), ActionManager::Clear::No);
}

// What has begun was paid for: nothing that leads to it later puts it back.
void Quest::MakeAvailable(Execute execute) {
    if (Status == State::Building || IsComplete() || --RequiredQuests > 0) {
        return;
    }
    Status = State::Available;
    if (execute == Execute::Yes && Play(ActionsOnAvailable)) {
        ActionManager::Instance()->DoStart();
    }
}

void Quest::Start() {
    Status = State::Building;
    if (Play(ActionsOnStart)) {
        ActionManager::Instance()->DoStart();
    }
    QuestSystem& quests = *QuestSystem::Instance();
    for (const std::string& id : QuestsOnStart) {
        if (Quest* quest = quests.GetQuestByName(id)) {
            quest->MakeAvailable(Execute::Yes);
        }
    }
    if (Duration == 0) {
        Complete();
    }
    analytics::AnalyticsController::Call<analytics::IQuestHandler>(
        [this](analytics::IQuestHandler& handler) {
            handler.QuestStart(QuestSystem::Report(*this, "started"));
        });
}

void Quest::Complete() {
    TimedBuilding.clear();
    if (IsComplete()) {
        return;
    }
    TimerActive = false;
    Status = State::Complete;
    if (Play(ActionsOnFinish)) {
        ActionManager& manager = *ActionManager::Instance();
        manager.AddNodeAtFinish(TrackQuestCompletedNode::Of(*this));
        manager.DoStart();
    }
    QuestSystem& quests = *QuestSystem::Instance();
    for (const std::string& id : QuestsOnFinish) {
        if (id == NextDay) {
            quests.GetCurrentChapter()->NextDay();
        } else if (Quest* quest = quests.GetQuestByName(id)) {
            quest->MakeAvailable(Execute::Yes);
        }
    }
    if (!Autostart) {
        core::EventManager::Notify(&IQuestHandler::CompleteQuest, *this);
    }
    quests.RunZeroQuests();
}

// --- what takes its time

void Quest::StartTimer() {
    if (Duration == 0) {
        Complete();
        return;
    }
    TimerActive = true;
    EndTime = DateTimeUtils::GetCurrentTime() + Duration;
    if (park::Building* building = park::LocationController::Find(TimedBuilding)) {
        building->StartTimedBuild(this);
    }
}

int Quest::GetRemainingTime() const {
    return static_cast<int>(std::max<std::int64_t>(0, core::SavedTime::Left(EndTime, Duration)));
}

int Quest::GetSkipPrice() const {
    return core::Settings::Get<settings::GameSettings>().GetSpeedUpPrice(GetRemainingTime());
}

// Spending saves: by then all must be as it was paid for. And it stays over when the clock is put
// back afterwards.
bool Quest::SkipTimer() {
    constexpr std::int64_t LongAgo = 1;
    if (!IsTimeRunning()) {
        return true;  // the last second has passed under the finger
    }
    game::Purse& purse = *game::Purse::Instance();
    const int price = GetSkipPrice();
    if (!purse.HasCurrencyAmount(price, SoftCurrencyType::Coins)) {
        return false;
    }
    Duration = 0;
    EndTime = LongAgo;
    TimerActive = false;
    if (park::Building* building = park::LocationController::Find(TimedBuilding)) {
        building->BuildTimerTimeout(true);
    }
    return purse.TrySpendCoins(price);
}

// --- for those who show it

bool Quest::EnoughCurrency() const {
    return game::Purse::Instance()->HasCurrencyAmount(PriceStars, PriceType);
}

bool Quest::EndsTheDay() const {
    return std::ranges::find(QuestsOnFinish, NextDay) != QuestsOnFinish.end();
}

engine::PictureName Quest::Icon() const {
    return IconId.empty() ? "" : "story:quests/" + IconId;
}

game::BaseProductsPack* Quest::GetRewardPack() const {
    game::ProductsPackStorage* packs = game::GameController::Instance()->ProductPackStorage();
    return packs && !QuestRewardPackId.empty() ? packs->GetPack(QuestRewardPackId) : nullptr;
}

}  // namespace story
