#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/shop/ILooksScreen.h"
#include "story/buildings/BuildingBaseNode.h"
#include "story/quests/Quest.h"
#include "story/quests/QuestsDatabase.h"

namespace story {

using park::BuildingTransitionType;
using park::ILooksScreen;

// A building is new, and the player chooses its first look. The scene waits until they have. Where
// each look has its price the first one is a present.
class BuildingCustomizeNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    float delay = 0;  // seconds, in which the first look is only seen

    void Start() override {
        ActionNode::Start();
        isAsked = false;
        opensAt = engine::Time::Now() + delay;
        if (!Customize()) {
            return Finish();
        }
        if (Building()->Object) {
            Building()->Object->ShowWhole();
        }
        if (delay <= 0) {
            Ask();
        }
    }

    void Update() override {
        if (!isAsked && opensAt < engine::Time::Now()) {
            Ask();
        }
    }

    bool StopsSkipping() const override { return true; }
    void LeaveTraces(QuestTraces& traces) const override { traces.Building(BuildingName, ""); }

    // The stage ends in spite of it: the look that stands there is the player's.
    void ForceFinish() override {
        const bool isOver = IsCompleted();
        const bool isBegun = IsRunningAtAll();
        ActionNode::ForceFinish();
        if (!isOver && (isBegun || Customize())) {
            KeepLook();
        }
    }

private:
    bool Customize() const {
        park::Building* building = Building();
        if (!building) {
            engine::Log::Error("Building {0} is null", BuildingName);
            return false;
        }
        if (auto* quest = dynamic_cast<Quest*>(ParentQuest())) {
            quest->customizedBuilding = BuildingName;
        }
        building->MakeCustomizeable();
        building->ChangeCustomizeSkin(building->GetDefaultCustomizeSkin().Name,
                                      BuildingTransitionType::MakeCustomizable);
        return true;
    }

    void Ask() {
        isAsked = true;
        ILooksScreen* screen = ILooksScreen::Find();
        if (!screen) {
            return OnCustomizationWindowClosed();
        }
        screen->OpenCustomizeBuildingWindow(
            *Building(),
            [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
                if (self && self->IsRunningAtAll()) {
                    self->OnCustomizationWindowClosed();
                }
            },
            IsFree() ? ILooksScreen::Free::Yes : ILooksScreen::Free::No);
    }

    bool IsFree() const {
        for (auto& [name, skin] : Building()->SkinOptions) {
            if (skin.Price == 0) {
                return false;
            }
        }
        return true;
    }

    void OnCustomizationWindowClosed() {
        KeepLook();
        Finish();
    }

    void KeepLook() const {
        park::BuildingSkinOption& skin = Building()->GetCurrentBuildingSkin();
        if (!skin.Purchased) {
            Building()->GetFreeCustomization(skin);
        }
        StartQuestTimer();
    }

    void StartQuestTimer() const {
        auto* quest = dynamic_cast<Quest*>(ParentQuest());
        if (quest && !quest->IsComplete() && quest->Duration > 0) {
            quest->TimedBuilding = BuildingName;
            quest->StartTimer();
            Building()->UpdateGameObjectCurrentSkin(BuildingTransitionType::Progress);
        }
    }

    bool isAsked = false;
    double opensAt = 0;
};

// A building wears another of its looks, which is the player's from now on.
class BuildingShopSkinNode : public BuildingBaseNode {
    REFLECTED(BuildingBaseNode)

    std::string buildingSkin;
    BuildingTransitionType buildingTransitionType = BuildingTransitionType::None;
    park::Status buildingSkinStatus = park::Status::unlocked;

    void Apply() override {
        park::Building* building = Building();
        park::BuildingSkinOption* skin =
            building ? building->SkinOptions.Find(buildingSkin) : nullptr;
        if (skin) {
            building->MakeCustomizeable();
            skin->Purchased = true;
            skin->status = buildingSkinStatus;
            building->ChangeCustomizeSkin(buildingSkin, buildingTransitionType);
        }
    }
    void LeaveTraces(QuestTraces& traces) const override { traces.Building(BuildingName, ""); }
    std::string Fault() const { return park::FaultOfLook(BuildingName, buildingSkin); }
};

FIELDS(BuildingCustomizeNode, delay)
FIELDS(BuildingShopSkinNode, buildingSkin, buildingTransitionType, buildingSkinStatus)

}  // namespace story
