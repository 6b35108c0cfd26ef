/*
 * Translates between rewards as names with amounts and packs whose products point to a
 * ProductSource, in both directions. FindSource does the matching for the way into a pack. The
 * rest concerns scenes that are sold: they are found by id and played through the story's
 * ActionManager, and a hook set at program start lets the game's own CutsceneReward reach them as
 * well.
 */
#include "shop/purchases/IAPSettings.h"

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Text.h"
#include "game/products/CutsceneReward.h"
#include "settings/GeneralSettings.h"
#include "story/graph/ActionManager.h"

namespace shop {

FIELDS(IAPSettings::CutsceneReward, name, id, cutsceneObject)
FIELDS(IAPSettings, sleepTimeForUpdate, maxNotificationsCount, hoursBetweenOffers, cutsceneRewards,
       productSources)

game::ProductSource* IAPSettings::FindSource(const std::string& type) const {
    for (const auto& source : productSources) {
        // Case doesn't matter: "coins" finds a source named "Coins". The first match counts.
        if (engine::Lower(source->ProductName()) == engine::Lower(type)) {
            return source;
        }
    }
    // An unknown type is reported in debug mode alone; otherwise it is passed over silently.
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Error("ProductSource {0} does not present in IAPSettings", type);
    }
    return nullptr;
}

std::unique_ptr<game::ProductsPack> IAPSettings::GetProductsPack(const Rewards& rewards) const {
    auto pack = std::make_unique<game::ProductsPack>();
    for (const game::RewardData& reward : rewards) {
        // A reward of unknown type is left out, so the pack may be shorter than the list, or
        // empty, but it is never null.
        if (game::ProductSource* source = FindSource(reward.type)) {
            pack->Products().emplace_back(reward.amount, source);
        }
    }
    pack->WhenRead();
    return pack;
}

IAPSettings::Rewards IAPSettings::GetRewards(game::ProductsPack& pack) {
    Rewards rewards;
    for (const game::Product& product : pack.Products()) {
        // The name is what FindSource looks for later, so a pack can be written down as rewards
        // and built again from them.
        rewards.push_back({product.Source()->ProductName(), product.Count()});
    }
    return rewards;
}

IAPSettings::Rewards IAPSettings::ReadRewards(const engine::Json& list) {
    Rewards rewards;
    for (const engine::Json& reward : list.GetItems()) {
        rewards.push_back({reward["id"].Text(), static_cast<int>(reward["amount"].Whole())});
    }
    return rewards;
}

// --- scenes

const IAPSettings::CutsceneReward* IAPSettings::GetCutsceneReward(int id) const {
    return engine::FindIn(cutsceneRewards, id, &CutsceneReward::id);
}

void IAPSettings::CutsceneReward::StartCutscene(std::function<void()> callback) const {
    story::ActionManager* manager = story::ActionManager::Instance();
    // Without a scene or a manager nothing starts, and `callback` isn't called either.
    if (!cutsceneObject || !manager) {
        return;
    }
    manager->ReadFromScriptableObject(*cutsceneObject, nullptr, story::ActionManager::Clear::No);
    // The callback is added before the start, so that it is in place however soon the scene ends.
    if (callback) {
        manager->AddOnFinishCallback(std::move(callback));
    }
    manager->DoStart();
}

// What is given elsewhere may be such a scene too.
static const bool found = [] {
    // This runs once, while the program's statics are set up. The settings are looked up inside
    // the function, at each call, because they needn't be loaded yet at that time.
    game::CutsceneReward::Find = [](int id) -> std::optional<game::CutsceneReward::Scene> {
        const auto* settings = core::Settings::Find<IAPSettings>();
        const auto* reward = settings ? settings->GetCutsceneReward(id) : nullptr;
        if (!reward) {
            return std::nullopt;
        }
        // The scene keeps a pointer into the settings' list, so that list must not change or go
        // away while the scene may still be started.
        return game::CutsceneReward::Scene{reward->name, [reward](std::function<void()> callback) {
                                               reward->StartCutscene(callback);
                                           }};
    };
    // The value means nothing; it gives the static something to be initialized with.
    return true;
}();

}  // namespace shop
