#pragma once

#include <memory>
#include <vector>

#include "events/BaseEventPart.h"
#include "events/HandOut.h"
#include "events/parts/Match3EventData.h"
#include "game/products/BaseProductsPack.h"
#include "story/graph/QuestObject.h"

namespace events {

// Whose wins fill a chest, and how far that is.
struct ChestMatch3Data : Match3EventData {
    REFLECTED(Match3EventData)
    int step = 1;                    // so many won levels fill it
    std::vector<int> rewardIndexex;  // what was drawn for it; empty: nothing yet
    int opened = 0;                  // so many won levels were in those that came before
    bool lockChest = false;          // it is full
    bool cutsceneViewed = false;     // of the full one
};

struct SChestEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<ChestMatch3Data> match3Levels;  // one for each line of levels
};

// A chest that fills with the won levels of one line. When it is full it waits until the player has
// opened it, and the next one begins.
//
//     - ChestPart chest parts/TheHamperChest, autoOpenStartPopup
//       match3Data
//         step 9
//       m_Pack
//         - NestedWeightedProductsPack
//           -
//             - 40 products/Coins 1
//             - 60 products/Coins 1
class ChestPart : public EventPart {
    REFLECTED(EventPart)

    ChestMatch3Data match3Data;
    engine::Ref<engine::Template> chest;             // its look: a UIAnimatedSendingChest
    engine::Ref<story::QuestObject> cutsceneObject;  // plays when it is full
    bool autoOpenStartPopup = false;                 // then its event's window opens
    bool autoChestRewardMode = false;                // where it opens by itself

    // From each pack of the first one product is drawn, when somebody first asks what is in the
    // chest. The second may have a pack of its own for the chest of so many won levels. Either may
    // be an ABProductsPack of such packs.
    std::unique_ptr<game::BaseProductsPack> m_Pack;           // NestedWeightedProductsPack
    std::unique_ptr<game::BaseProductsPack> m_OverridePacks;  // NestedProductsPackWithLevel

    virtual int CurrentLevel() const;  // so many levels of its line are won
    virtual bool IsChestAvailable() const { return true; }
    virtual bool CanGetReward() const { return match3Data.lockChest; }
    virtual int CurrentProgress() const;  // out of match3Data.step
    static std::string ProgressText(int progress, int step);

    // The same each time, until it was opened.
    std::vector<engine::Ref<game::Product>> GetReward();
    // Gives that, and the next chest begins.
    virtual void UseReward();
    void ShowReward(HandOut how = {});                     // the same, in a window
    void ShowTooltip(const engine::SceneObject& present);  // what is in it

    void SetChestState();  // locks it when it is full
    void PlayCutscene();   // once for each full one

    void OnInit() override;
    void StartEvent() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    game::ProductsPack PackReward();
    void BeginNext();
    void ShowPopup();
};

}  // namespace events
