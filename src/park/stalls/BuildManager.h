#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "core/util/Settings.h"
#include "park/stalls/BuildZone.h"
#include "park/stalls/BusinessBuilding.h"
#include "park/stalls/BusinessSettings.h"

namespace park {

// The stalls of the park: which there are, where each stands, and how one is placed.
//
//     BuildManager& stalls = *BuildManager::Instance();
//     stalls.ForceBuild("ice", 1);                 // a scene places one
//     stalls.StartBuild(*stalls.GetItemById("ice"));  // the player does
class BuildManager : public core::MonoSingleton<BuildManager> {
    REFLECTED(core::MonoSingleton<BuildManager>)

    static constexpr const char* ZONES_FULL_TITLE = "ZonesFull.Title";
    static constexpr const char* ZONES_FULL_BUTTON = "ZonesFull.Button";

    bool available = false;          // ask IsAvailable()
    bool upgradeFUEWatched = false;  // the tutorial of upgrades was seen

    engine::Refs<BuildZone> zones;
    std::vector<std::unique_ptr<BusinessItem>> items;  // in the order of the settings

    engine::Ref<BusinessItem> currentBusinessItem;  // for which a level was started last

    engine::Event<BusinessItem&> OnConfirmBuild;
    engine::Event<BusinessItem&> OnCancelBuild;

    static BusinessSettings* Settings() { return core::Settings::Find<BusinessSettings>(); }
    BusinessItem* GetItemById(std::string_view id) const;  // null when there is none
    BuildZone* FindBuildZoneByID(int id) const;            // the same

    bool IsAvailable();  // the player can have some

    // A level was won: it counts for the business for which it was started.
    void TryIncreaseCurrentBusinessItemProgress(core::Match3Type type, const std::string& key);

    // --- placing one

    bool buildMode = false;                          // the player chooses among several places
    engine::Ref<BusinessBuilding> businessBuilding;  // what is being placed; null: nothing

    void StartBuild(BusinessItem& item);
    void StartMove(BusinessItem& item);
    void StartUpgrade(BusinessItem& item);  // it is placed anew, then its scene raises the level
    void ConfirmBuild();
    void Cancel();
    void Remove();

    // Without the player. Whatever stands there goes back to the store.
    void ForceBuild(BusinessItem& item, int zoneId);
    void ForceBuild(const std::string& id, int zoneId);

    // Free ones of the right size, and that on which it stands.
    std::vector<BuildZone*> CandidatesFor(const BusinessItem& item) const;
    void SelectZone(BuildZone& zone);              // what is being placed moves there
    static void OpenJournal();                     // where the player came from
    static void ShowPlace(const BuildZone& zone);  // the camera goes there
    // Where it stands as long as the player hasn't confirmed another place.
    int ConfirmedZoneOf(const BusinessItem& item) const;

    // --- when the game starts

    void OnInit();
    void LoadBuildings();
    void CountProgress();  // of all upgrades, by the levels that were won

private:
    void LoadItemsList();
    BusinessBuilding& MakeBuilding(BusinessItem& item);
    void Place(BusinessItem& item);
    void ShowZones();
    void EndBuildMode();
    void ShowZonesFullPopup();
    void CarryOutUpgrade(BusinessItem& item);

    engine::Ref<BuildZone> _lastBuildZone;  // where it stood before
    engine::Ref<BusinessItem> upgraded;     // what is being placed rises then
};

}  // namespace park
