#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "engine/base/Event.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/Template.h"
#include "park/stalls/UpgradableItem.h"

namespace park {

class BusinessBuilding;

// A business of the park: a stall that the player places and that brings something again and again.
// What the settings have is only copied; what is played is the BuildManager's copy.
class BusinessItem : public core::Node {
    REFLECTED(core::Node)

    enum class State {
        Locked,
        Available,      // to be paid
        AvailableFree,  // it belongs to the player and waits in the store
        Built,
        Gift  // nobody sees it before it is given
    };
    enum class BuildType { Big, Small };
    enum class Type { Food, Fun, Store };

    std::string id;  // also of its texts and of its building
    std::string productId;
    std::vector<engine::PictureName> avatarIcon;  // one for each level
    engine::PictureName storeIcon;
    engine::PictureName grayStoreIcon;
    int maxLvl = 1;
    int price = 0;
    BuildType buildType = BuildType::Small;
    Type type = Type::Food;
    State state = State::Locked;  // in which it begins
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;
    std::vector<UpgradableItemWithConditions> upgrades;  // the first leads from level 0 to 1

    engine::Ref<engine::Template> BusinessBuildingPrefab;
    engine::Ref<park::BusinessBuilding> BusinessBuilding;
    int CurrentLevel = 0;  // counts from 0
    State CurrentState = State::Locked;
    int BuildZoneID = 0;  // 0: it never stood anywhere; -1: it was taken away

    engine::Event<> OnBuyProgress;
    engine::Event<> OnUpgrade;

    virtual void Init();

    bool IsBought() const {
        return CurrentState == State::AvailableFree || CurrentState == State::Built ||
               CurrentState == State::Gift;
    }
    // A present costs nothing, but isn't the player's before it is given.
    bool IsOwned() const { return IsBought() && CurrentState != State::Gift; }
    bool IsBuilt() const { return CurrentState == State::Built; }
    engine::PictureName Avatar() const { return ForLevel(avatarIcon); }

    bool Build();  // false when the player can't pay it: then nothing has changed
    void Remove();
    void Upgrade();  // says so; the scene that shows it raises the level
    void Unlock();
    void GiveForFree();  // one that the player has stays as it is
    void SetLevel(int level);

    UpgradableItemWithConditions* GetCurrentUpgradeItem();  // null when there is none
    void IncreaseProgressByPlay();
    void IncreaseProgressByBuy(const settings::Price& paid);
    // The player's place on its line of levels tells how far the step is.
    void CountProgress(int wonLevels);

    // --- what it brings

    virtual bool Ready() = 0;
    virtual void Action();  // from the store
    virtual void CloudAction() { Action(); }
    virtual std::string GetCloudInfo() = 0;
    virtual std::string GetStoreText() const { return ""; }
    // What it earns flies to the counter of that. None: it does the player a service.
    virtual std::optional<core::SoftCurrencyType> Income() const { return std::nullopt; }
    virtual void OnBuildAction() {}
    virtual void TakeWhatIsReady() {}  // before it would be lost

    // Whether a cloud hangs over it. Over a hidden building there is none.
    bool activeCloud() const;
    void SetActiveCloud(bool active);
    void ForgetBadge() const;  // the player has seen that it is ready

protected:
    void Report(const std::string& action) const;
    // Given once: whoever calls has marked it as used before, and both are saved together.
    void Pay(core::SoftCurrencyType income, int amount) const;
    // Where a list is too short, its last value goes on.
    template <class T>
    T ForLevel(const std::vector<T>& values) const {
        auto level = static_cast<std::size_t>(CurrentLevel);
        return values.empty() ? T() : values[std::min(level, values.size() - 1)];
    }

private:
    void ReportPaid() const;

    bool m_activeCloud = false;
};

}  // namespace park
