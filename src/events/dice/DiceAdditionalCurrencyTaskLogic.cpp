#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "events/parts/Match3EventData.h"
#include "events/windows/UICollectPointPopup.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "ui/windows/UIMainController.h"

namespace events {

// Won levels pay stamps, after lost ones fewer: `complexityCounts` says how many after none, after
// one, and so on.
class DiceAdditionalCurrencyTaskLogic : public AdditionalCurrencyTaskLogic,
                                        public ISavePart,
                                        public match3::ILooseLevelEventHandler,
                                        public match3::ITryAgainHandler,
                                        public match3::ILeftBehindHandler {
    REFLECTED(AdditionalCurrencyTaskLogic)

    ui::WindowName looseStreakPrefabName = "Point3Popup";  // warns whoever leaves the level
    ui::WindowName diceMatch3NotificationPopup = "DiceMatch3NotificationPopup";

    DiceAdditionalCurrencyTaskLogic() {
        constexpr int BelowStreak = 20;
        SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + BelowStreak);
    }

    int Count() const override { return CountAfter(fails); }

    // Whoever has closed the game in the middle of a level has lost it.
    void OnInit() override {
        if (EventItem->IsStarted() && Match3EventData::CountInterruptedLevel({})) {
            LooseLevel();
        }
    }
    void StartLevel() override {
        auto* window = ui::UIMainController::FindWindow<UIEventWindow>(diceMatch3NotificationPopup);
        if (window) {
            window->Init(*EventItem);
            window->OpenWindow();
        }
        AdditionalCurrencyTaskLogic::StartLevel();
    }
    // The win is saved together with what it pays.
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        AdditionalCurrencyTaskLogic::SendRewardsBeforeConvert(rewards);
        fails = 0;
    }
    void LooseLevel() override { ++fails; }

    // --- whoever gives up

    bool CanShow() const override { return CountAfter(fails + 1) < Count(); }
    void Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) override {
        UICollectPointPopup::Ask(looseStreakPrefabName, *EventItem, std::move(tryAgain));
    }
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override {
        if (CanShow()) {
            const std::string& text = core::Language::Get(EventItem->id + ".Leave", "Events");
            all.push_back(
                {EventItem->Picture(), engine::Format(text, Count(), CountAfter(fails + 1))});
        }
    }

    void Load(const EventData::SEvent& record) override {
        if (auto* own = dynamic_cast<const DiceEventSaveItem*>(&record)) {
            fails = own->fails;
        }
    }
    void Save(EventData::SEvent& record) const override {
        if (auto* own = dynamic_cast<DiceEventSaveItem*>(&record)) {
            own->fails = fails;
        }
    }

private:
    int CountAfter(int lost) const {
        const int last = static_cast<int>(complexityCounts.size()) - 1;
        return last < 0 ? count : complexityCounts[std::clamp(lost, 0, last)];
    }

    int fails = 0;
};

FIELDS(DiceAdditionalCurrencyTaskLogic, looseStreakPrefabName, diceMatch3NotificationPopup)

}  // namespace events
