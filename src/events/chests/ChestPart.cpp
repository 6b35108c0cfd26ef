#include "events/chests/ChestPart.h"

#include <algorithm>
#include <utility>

#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "engine/base/FindIn.h"
#include "events/CompositeEventItem.h"
#include "game/LevelLines.h"
#include "game/products/ABProductsPack.h"
#include "game/products/NestedProductsPackWithLevel.h"
#include "game/products/NestedWeightedProductsPack.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace events {

using game::Product;
using story::ActionManager;

FIELDS(ChestMatch3Data, step, rewardIndexex, opened, lockChest, cutsceneViewed)
FIELDS(SChestEvent, match3Levels)
FIELDS(ChestPart, match3Data, chest, cutsceneObject, autoOpenStartPopup, autoChestRewardMode,
       m_Pack, m_OverridePacks)

// --- how full it is

int ChestPart::CurrentLevel() const {
    const auto* lines = game::LevelLines::Instance();
    return lines ? lines->GetMatch3Level(match3Data.key, match3Data.type) - 1 : 0;
}

int ChestPart::CurrentProgress() const {
    return std::clamp(CurrentLevel() - match3Data.opened, 0, match3Data.step);
}

std::string ChestPart::ProgressText(int progress, int step) {
    return engine::Format(core::Language::Get("ChestEvent.ProgressBar", "Events"), progress, step);
}

// What was won before this time of its event counts for the first chest, so that it comes soon.
void ChestPart::StartEvent() {
    match3Data.opened = CurrentLevel() / match3Data.step * match3Data.step;
}

void ChestPart::SetChestState() {
    match3Data.lockChest = match3Data.lockChest || CurrentProgress() == match3Data.step;
}

void ChestPart::PlayCutscene() {
    if (!EventItem->IsStarted()) {
        return;
    }
    if (!cutsceneObject || match3Data.cutsceneViewed) {
        return ShowPopup();
    }
    for (const char* name : {core::UIConstants::WINDOW_GAME_FUE, core::UIConstants::POPUP_BANK}) {
        ui::UIMainControllerExtention::CloseIfMade(name);
    }
    match3Data.cutsceneViewed = true;
    ActionManager::Instance()->PlayQuestObject(*cutsceneObject, nullptr, ActionManager::Clear::No);
    EventItem->Afterwards([this] { ShowPopup(); });
}

void ChestPart::ShowPopup() {
    if (autoOpenStartPopup) {
        EventItem->ShowPopup();
    }
}

// --- what is in it

void ChestPart::OnInit() {
    for (auto* pack : {m_Pack.get(), m_OverridePacks.get()}) {
        if (pack) {
            EventItem->Adopt(*pack);
        }
    }
}

template <class T>
static T* Find(game::BaseProductsPack* pack) {
    auto* variants = dynamic_cast<game::ABProductsPack*>(pack);
    return variants ? variants->GetProductsPack<T>() : dynamic_cast<T*>(pack);
}

std::vector<engine::Ref<Product>> ChestPart::GetReward() {
    std::vector<engine::Ref<Product>> products;
    const int level = match3Data.opened + match3Data.step;
    auto* fixed = Find<game::NestedProductsPackWithLevel>(m_OverridePacks.get());
    auto* own = fixed ? engine::FindIn(fixed->ChildPacks(), level,
                                       [](const auto& pack) { return pack.Level(); })
                      : nullptr;
    if (own) {
        for (Product& product : own->Products()) {
            products.emplace_back(&product);
        }
    } else if (auto* drawn = Find<game::NestedWeightedProductsPack>(m_Pack.get())) {
        for (Product* product : drawn->GetWeightedProducts(match3Data.rewardIndexex)) {
            products.emplace_back(product);
        }
    }
    return products;
}

game::ProductsPack ChestPart::PackReward() {
    game::ProductsPack pack;
    for (const Product* product : GetReward()) {
        pack.Products().push_back(*product);
        // That tells where they came from.
        pack.Products().back().SetParentProductsPack(m_Pack.get());
    }
    return pack;
}

void ChestPart::UseReward() {
    game::ProductsPack pack = PackReward();
    HandOut::GiveAtOnce(pack, [this] { BeginNext(); });
}

void ChestPart::ShowReward(HandOut how) {
    game::ProductsPack pack = PackReward();
    HandOut::Give(pack, [this] { BeginNext(); }, std::move(how));
}

void ChestPart::ShowTooltip(const engine::SceneObject& present) {
    game::ProductsPack pack = PackReward();
    rewards::UIRewardTooltipPopup::Show(&pack, present);
}

// Whoever has won on and on without a look at the park may have filled that, too.
void ChestPart::BeginNext() {
    match3Data.rewardIndexex.clear();
    match3Data.lockChest = match3Data.cutsceneViewed = false;
    match3Data.opened += match3Data.step;
    SetChestState();
}

// --- the save

static bool IsSameLine(const Match3EventData& one, const Match3EventData& other) {
    return one.type == other.type && one.key == other.key;
}

void ChestPart::Load(const EventData::SEvent& record) {
    if (const auto* own = dynamic_cast<const SChestEvent*>(&record)) {
        for (const ChestMatch3Data& saved : own->match3Levels) {
            if (IsSameLine(saved, match3Data)) {
                const int step = match3Data.step;
                match3Data = saved;
                match3Data.step = step;  // the file may have changed
            }
        }
    }
}

void ChestPart::Save(EventData::SEvent& record) const {
    dynamic_cast<SChestEvent&>(record).match3Levels.push_back(match3Data);
}

// --- on a line beside the main one

// There once the first level of its line is won.
class ChestAdditionalPart : public ChestPart {
    REFLECTED(ChestPart)

    bool IsChestAvailable() const override { return CurrentLevel() > 0; }
};

FIELDS(ChestAdditionalPart)

}  // namespace events
