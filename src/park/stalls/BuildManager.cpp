/*
 * Keeps the business items and the zones of the park's scene, and leads one item at a time through
 * building, upgrading or moving. Place puts its building on a zone for the time being;
 * ConfirmBuild settles and saves that, while Cancel puts the building back or destroys it.
 * `businessBuilding` is the one being placed, `_lastBuildZone` the zone it came from, and
 * `upgraded` the item whose upgrade follows the confirmation. OnInit must run before LoadBuildings
 * and CountProgress, as it collects the zones and copies the items that they work on.
 */
#include "park/stalls/BuildManager.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/UIConstants.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "game/GameSteps.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "park/Ground.h"
#include "park/camera/CameraController.h"
#include "park/stalls/BusinessConstants.h"
#include "park/stalls/UIBuildPanel.h"
#include "story/graph/ActionManagerExtention.h"
#include "story/quests/QuestSystem.h"
#include "ui/badges/UINotificationController.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace park {

FIELDS(BuildManager)

static void Save() {
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

// --- which there are

BusinessItem* BuildManager::GetItemById(std::string_view id) const {
    auto found = std::ranges::find(items, id, [](const auto& item) { return item->id; });
    return found == items.end() ? nullptr : found->get();
}

BuildZone* BuildManager::FindBuildZoneByID(int id) const {
    for (BuildZone* zone : zones) {
        if (zone->id == id) {
            return zone;
        }
    }
    return nullptr;
}

bool BuildManager::IsAvailable() {
    const BusinessSettings* settings = Settings();
    auto* quests = story::QuestSystem::Instance();
    const story::Quest* quest =
        settings && quests ? quests->GetQuestByName(settings->questIDToUnlockBusiness) : nullptr;
    // Once true it stays true for this instance, whatever the quest or the settings say later.
    // Without settings or quests there is no quest to ask, and the former answer stands.
    available = available || (quest && quest->IsComplete());
    return available;
}

void BuildManager::TryIncreaseCurrentBusinessItemProgress(core::Match3Type type,
                                                          const std::string& key) {
    UpgradableItemWithConditions* step =
        currentBusinessItem ? currentBusinessItem->GetCurrentUpgradeItem() : nullptr;
    if (step) {
        step->upgrade.TryIncreaseProgressByLevelComplete(type, key);
    }
}

// --- placing one

std::vector<BuildZone*> BuildManager::CandidatesFor(const BusinessItem& item) const {
    std::vector<BuildZone*> fitting;
    for (BuildZone* zone : zones) {
        // The item's own zone is taken, but by the item itself, so it remains a candidate. Without
        // this an upgrade in place would find no zone.
        bool isOwn = item.BusinessBuilding && item.BusinessBuilding->buildZone == zone;
        if (zone->type == item.buildType && (zone->empty || isOwn)) {
            fitting.push_back(zone);
        }
    }
    return fitting;
}

BusinessBuilding& BuildManager::MakeBuilding(BusinessItem& item) {
    // An item has one building, made when first asked for and returned again after that.
    if (!item.BusinessBuilding) {
        // Whatever stands in the park goes with its scene.
        engine::SceneObject* park = zones.empty() ? &Object() : zones.front()->Object().Parent();
        engine::SceneObject& made = item.BusinessBuildingPrefab
                                        ? item.BusinessBuildingPrefab->Make(park)
                                        : engine::World::Current().Create(item.id, park);
        item.BusinessBuilding = &made.GetOrAdd<BusinessBuilding>();
        item.BusinessBuilding->item = &item;
        // It has no zone yet. Whoever places it makes it visible.
        item.BusinessBuilding->Disable();
    }
    return *item.BusinessBuilding;
}

void BuildManager::StartBuild(BusinessItem& item) {
    // Asking again for the item already being placed keeps the zone chosen so far instead of
    // starting over.
    if (businessBuilding && businessBuilding->item == &item) {
        return;
    }
    Cancel();
    Place(item);
}

void BuildManager::StartUpgrade(BusinessItem& item) {
    Cancel();
    // Set after Cancel, which clears it, and before Place, which may confirm at once and then
    // needs it.
    upgraded = &item;
    Place(item);
}

void BuildManager::StartMove(BusinessItem& item) {
    Cancel();
    // The item's own zone is among the candidates, so fewer than two mean that there is nowhere
    // else to go. The item is then removed; Remove works on `businessBuilding`, which is why that
    // is set first.
    if (CandidatesFor(item).size() < 2) {
        businessBuilding = &MakeBuilding(item);
        return Remove();
    }
    // With two or more candidates Place does not confirm by itself, so the choice is still open
    // when the button is switched off below.
    Place(item);
    if (auto* panel = ui::Window<UIBuildPanel>()) {
        panel->ConfirmSetActive(false);  // until another place is chosen
    }
}

void BuildManager::Place(BusinessItem& item) {
    BusinessBuilding& building = MakeBuilding(item);
    businessBuilding = &building;
    // Has to be read before SetBuildZone below changes it. It is null for a building that has not
    // stood anywhere yet.
    _lastBuildZone = building.buildZone;
    std::vector<BuildZone*> candidates = CandidatesFor(item);
    if (candidates.empty()) {
        ShowZonesFullPopup();
        // Cancel needs `businessBuilding`, set above, to clear away the building just made.
        return Cancel();
    }
    // The zone the item already names comes first, if it is a candidate: of zones 3, 5 and 8 an
    // item with zone 5 gets 5, and one with zone 0 gets 3.
    auto preferred = std::ranges::find(candidates, item.BuildZoneID, &BuildZone::id);
    building.SetBuildZone(preferred == candidates.end() ? *candidates.front() : **preferred);
    buildMode = candidates.size() > 1;
    // With one possible zone and nothing to pay there is nothing to ask. One zone and an unpaid
    // price still open the panel, and so do two zones with a price of 0.
    if (!buildMode && (item.IsBought() || item.price == 0)) {
        return ConfirmBuild();
    }
    buildMode ? building.SetTransperent() : building.SetVisible();
    ShowZones();
    if (CameraController* camera = CameraController::Instance()) {
        camera->ZoomCamera(1);
    }
    ShowPlace(*building.buildZone);
    if (auto* panel = ui::Window<UIBuildPanel>()) {
        panel->OpenWindow();
    }
}

void BuildManager::SelectZone(BuildZone& zone) {
    // Taken zones, zones of another type and calls outside a placement are ignored.
    if (businessBuilding && zone.empty && zone.type == businessBuilding->item->buildType) {
        businessBuilding->SetBuildZone(zone);
        // The looks are worked out from the building's zone, so they have to be renewed after it
        // changes.
        ShowZones();
    }
}

void BuildManager::ShowPlace(const BuildZone& zone) {
    if (CameraController* camera = CameraController::Instance()) {
        camera->MoveCameraByTargetPosition(Ground::FromPoints(zone.pos.Flat()));
    }
}

void BuildManager::ShowZones() {
    // Outside build mode this is null and every zone becomes hidden. It also keeps the loop from
    // touching `businessBuilding` when there is none.
    const BusinessItem* placed = buildMode ? businessBuilding->item.Get() : nullptr;
    for (BuildZone* zone : zones) {
        bool isChosen = placed && businessBuilding->buildZone == zone;
        bool isFree = placed && zone->empty && zone->type == placed->buildType;
        zone->Show(isChosen ? BuildZone::Look::Chosen
                   : isFree ? BuildZone::Look::Free
                            : BuildZone::Look::Hidden);
    }
}

void BuildManager::EndBuildMode() {
    buildMode = false;
    businessBuilding = nullptr;
    _lastBuildZone = nullptr;
    // Must follow the resets above: with build mode off it hides all zones.
    ShowZones();
    if (auto* panel = ui::MadeWindow<UIBuildPanel>()) {
        panel->CloseWindow();
    }
}

void BuildManager::ConfirmBuild() {
    if (!businessBuilding) {
        return;  // pressed twice
    }
    // Both references are taken now because EndBuildMode clears `businessBuilding` while the
    // building and its item are still needed.
    BusinessBuilding& building = *businessBuilding;
    BusinessItem& item = *building.item;
    // If the item refuses to be built, the whole placement is undone, including a pending upgrade.
    if (!item.Build()) {
        return Cancel();
    }
    // ForceBuild can come here without a zone when its id is unknown; such a building is not
    // shown.
    building.buildZone ? building.SetVisible() : building.Disable();
    building.Settle();
    EndBuildMode();
    Save();
    OnConfirmBuild(item);
    // Emptied whatever the comparison says, so that one request leads to one upgrade at most. The
    // item is already built and saved at this point.
    if (std::exchange(upgraded, nullptr) == &item) {
        CarryOutUpgrade(item);
    }
}

void BuildManager::Cancel() {
    if (!businessBuilding) {
        return;
    }
    BusinessBuilding& building = *businessBuilding;
    BusinessItem& item = *building.item;
    // A built item goes back to the zone it had. Any other building was there only for this
    // placement and is destroyed.
    if (item.IsBuilt() && _lastBuildZone) {
        building.SetBuildZone(*_lastBuildZone);
        building.SetVisible();
    } else {
        building.Object().Destroy();
    }
    // Otherwise a later confirmation of the same item would carry out the upgrade that was given
    // up here.
    upgraded = nullptr;
    EndBuildMode();
    // The item belongs to `items` and not to its building, so it can still be passed on after the
    // building is destroyed.
    OnCancelBuild(item);
}

void BuildManager::Remove() {
    if (!businessBuilding) {
        return;
    }
    // The item has to be reached before EndBuildMode clears the pointer, and saving comes last so
    // that the removal is in the save.
    businessBuilding->item->Remove();
    upgraded = nullptr;
    EndBuildMode();
    Save();
}

// Builds without asking the player: no candidates are looked for and no panel opens. An unknown
// zone id leaves the building on the zone it had, if any, and confirms it there.
void BuildManager::ForceBuild(BusinessItem& item, int zoneId) {
    Cancel();
    businessBuilding = &MakeBuilding(item);
    _lastBuildZone = businessBuilding->buildZone;
    if (BuildZone* zone = FindBuildZoneByID(zoneId)) {
        for (auto& other : items) {
            // Whoever stands on the zone has to leave before this building takes it. The item
            // itself is passed over, since it may already stand there.
            if (other.get() != &item && other->IsBuilt() && other->BuildZoneID == zoneId) {
                other->Remove();
            }
        }
        businessBuilding->SetBuildZone(*zone);
    }
    ConfirmBuild();
}

void BuildManager::ForceBuild(const std::string& id, int zoneId) {
    if (BusinessItem* item = GetItemById(id)) {
        ForceBuild(*item, zoneId);
    } else {
        engine::Log::Error("[WARNING] Can't find \"{0}\" BusinessItem", id);
    }
}

int BuildManager::ConfirmedZoneOf(const BusinessItem& item) const {
    // While an item is being moved, the answer is the zone it came from: moved from 3 and trying
    // out 5, it still gives 3. A new building has no former zone, so its own id is returned.
    bool isMoved = businessBuilding && businessBuilding->item == &item && _lastBuildZone;
    return isMoved ? _lastBuildZone->id : item.BuildZoneID;
}

void BuildManager::OpenJournal() {
    if (auto* journal = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_JOURNAL)) {
        ui::IGameScreen::Find()->HideBottomElements();
        journal->OpenWindow();
    }
}

void BuildManager::ShowZonesFullPopup() {
    auto text = [](const char* key) {
        return core::Language::Get(key, BusinessConstants::SHEET_BUSINESS);
    };
    if (auto* popup = ui::Window<ui::UIServicePopup>()) {
        // The callback does not look at how the popup was answered: the journal opens whenever it
        // is called.
        popup->OpenPopup([](const core::PopupCallbackParameters&) { OpenJournal(); },
                         text(ZONES_FULL_TITLE), text(ZONES_FULL_BUTTON), "", "",
                         "shared:ui/stalls");
    }
}

// The scene raises the level. Should the game end before it is over, the step is still complete and
// can be carried out again.
void BuildManager::CarryOutUpgrade(BusinessItem& item) {
    // Read before Upgrade at the end, which may make another step the current one.
    const UpgradableItemWithConditions* step = item.GetCurrentUpgradeItem();
    story::ActionManager* scenes = story::ActionManager::Instance();
    if (step && scenes &&
        story::ActionManagerExtention::ReadFromScriptableObject(
            *scenes,
            step->cutsceneObjectName.empty() ? "" : core::Constants::PATH_TO_BUSINESS_ACTIONS,
            step->cutsceneObjectName, nullptr, story::ActionManager::Clear::No)) {
        scenes->DoStart();
        // ConfirmBuild saved before the upgrade began, so its outcome is saved when the scenes
        // finish.
        scenes->AddOnFinishCallback(&Save);
    }
    // Reached whether or not a scene was found.
    item.Upgrade();
}

// --- when the game starts

// The park's scene may be another than before.
void BuildManager::OnInit() {
    // Reset directly instead of through Cancel, which would work on a building of the former
    // scene.
    buildMode = false;
    businessBuilding = nullptr;
    upgraded = nullptr;
    zones.clear();
    for (BuildZone* zone : engine::World::Current().All<BuildZone>()) {
        // Every zone starts out free; LoadBuildings then relies on this to tell which are taken.
        zone->empty = true;
        zones.push_back(zone);
    }
    LoadItemsList();
}

void BuildManager::LoadItemsList() {
    // Buildings go before their items, because afterwards nothing here would lead to them any
    // more.
    for (auto& item : items) {
        if (item->BusinessBuilding) {
            item->BusinessBuilding->Object().Destroy();
        }
    }
    items.clear();
    const BusinessSettings* settings = Settings();
    if (!settings) {
        return;
    }
    for (BusinessItem* original : settings->businessList) {
        // The manager works on copies, so that what happens to an item in play does not change the
        // settings.
        std::unique_ptr<core::Node> copy = original->Clone();
        // The list takes over the released copy, and Init runs on it there. The cast relies on
        // Clone returning the same type as its original.
        items.emplace_back(static_cast<BusinessItem*>(copy.release()))->Init();
    }
}

void BuildManager::LoadBuildings() {
    for (auto& item : items) {
        if (!item->IsBuilt()) {
            continue;
        }
        // Built but without a zone: the item becomes available for free, so the player can place
        // it again.
        if (item->BuildZoneID == 0) {
            item->CurrentState = BusinessItem::State::AvailableFree;
            continue;
        }
        BusinessBuilding& building = MakeBuilding(*item);
        BuildZone* zone = FindBuildZoneByID(item->BuildZoneID);
        // When two items name the same zone, the earlier one in `items` gets it and the later one
        // is removed.
        if (zone && zone->empty) {
            building.SetBuildZone(*zone);
            building.SetVisible();
        } else if (zone) {
            item->Remove();  // never two on one place
        }
    }
}

void BuildManager::CountProgress() {
    for (auto& item : items) {
        UpgradableItemWithConditions* step = item->GetCurrentUpgradeItem();
        const settings::AdditionalMatch3Data* line =
            step ? settings::FindLine(game::Saved<game::ProgressData>().additionalMatch3Levels,
                                      step->upgrade.match3Type, step->upgrade.match3TypeKey)
                 : nullptr;
        if (line) {
            // One less than the line's level is counted: level 4 gives 3. Items without a current
            // step or without a line keep the progress they have.
            item->CountProgress(line->level - 1);
        }
    }
}

// This step makes the instance that the steps below use without checking for null, so it has to
// come before them.
static const game::StartStep createBuildings(game::GameStart::CreateBuildings, [](game::Start) {
    BuildManager::CreateInstance(true).OnInit();
});
static const game::StartStep loadBuildings(game::GameStart::LoadBuildings, [](game::Start) {
    BuildManager::Instance()->LoadBuildings();
});
// Each that is ready counts on the journal's button.
static const game::StartStep countReady(game::GameStart::InitBadges, [](game::Start) {
    for (auto& item : BuildManager::Instance()->items) {
        if (item->IsBuilt() && item->Ready()) {
            ui::UINotificationController::Instance()->AddNotifier(
                ui::UINotificationNames::BusinessNode, 1, item->id);
        }
    }
});

static const game::StartStep countProgress(game::GameStart::RepairSave, [](game::Start) {
    BuildManager::Instance()->CountProgress();
});

}  // namespace park
