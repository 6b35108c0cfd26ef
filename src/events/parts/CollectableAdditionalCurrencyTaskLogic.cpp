#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "events/windows/UICollectPointPopup.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/board/Board.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/AdditionalItemAbility.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "ui/windows/WindowName.h"

namespace events {

using match3::AdditionalItemAbility;
using match3::Chip;
using match3::Slot;

// Some of a level's currency hangs on its fruits, on those that lie there and on those that come. A
// won level pays what was cleared with them, on top of the usual.
class CollectableAdditionalCurrencyTaskLogic : public AdditionalCurrencyTaskLogic,
                                               public match3::ISessionStartHandler,
                                               public match3::IChipEventHandler,
                                               public match3::IJellyEventHandler,
                                               public match3::ITryAgainHandler,
                                               public match3::ILeftBehindHandler {
    REFLECTED(AdditionalCurrencyTaskLogic)

    int minStartItemsCount = 7;
    int maxStartItemsCount = 7;       // one more than there can be, unless both are the same
    int maxOnFieldItemsCount = 5;     // then no more come
    float chance = 0.5f;              // that a new fruit brings one
    int maxCollectedItemsCount = 25;  // in one level
    ui::WindowName pointPopup = "Point3Popup";            // warns whoever leaves the level
    std::string flyTemplate;                              // the effect that rises from a fruit
    float flyOffset = 1;                                  // how far it rises
    engine::Ref<engine::Template> additionalItemAbility;  // what hangs there
    std::string additionalItemAbilityName;                // by which the board knows it

    CollectableAdditionalCurrencyTaskLogic() {
        SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1);
    }

    int Count() const override { return count + collected; }

    void StartSession() override {
        collected = currentItemsCount = totalItemsCount = 0;
        if (!IsActive()) {
            return;
        }
        if (!match3::ContentAssistant::ContainsItem(additionalItemAbilityName)) {
            match3::ContentAssistant::AddItem(additionalItemAbilityName,
                                              additionalItemAbility->Root());
        }
        const int wanted = engine::Random::Rules().Range(minStartItemsCount, maxStartItemsCount);
        for (int i = 0; i < wanted; ++i) {
            Slot* slot = match3::FieldAssistant::Main().GetRandomSlot(
                IsReplaceable, [](const Slot&) { return true; });
            if (slot) {
                SpawnAdditionalItem(*slot->GetChip());
            }
        }
    }
    void OnCreated(Chip& chip) override {
        if (IsActive() && totalItemsCount < maxCollectedItemsCount &&
            currentItemsCount < maxOnFieldItemsCount && CanCarry(chip) &&
            engine::Random::Rules().Chance(chance)) {
            SpawnAdditionalItem(chip);
        }
    }
    void OnDestroyed(Chip&) override {}
    void OnChipDestroy(Slot* slot) override {
        const Chip* chip =
            slot && match3::SessionAssistant::IsPlaying() && IsActive() ? slot->GetChip() : nullptr;
        auto* item = chip ? chip->GetAbility<AdditionalItemAbility>() : nullptr;
        if (item && !item->collected) {
            item->collected = true;
            OnCollectChip(slot->Object().WorldPosition());
        }
    }

    bool CanShow() const override { return collected > 0; }
    void Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) override {
        UICollectPointPopup::Ask(pointPopup, *EventItem, [self = engine::Ref(this), tryAgain] {
            self->collected = 0;
            tryAgain();
        });
    }
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override {
        if (CanShow()) {
            all.push_back(UICollectPointPopup::Tell(*EventItem, collected));
        }
    }

private:
    static bool CanCarry(const Chip& chip) {
        return !chip.Has(match3::Matching | match3::LockSwap) && chip.chipType == "Berry" &&
               !chip.GetAbility<AdditionalItemAbility>();
    }
    static bool IsReplaceable(const Slot& slot) {
        return !slot.Has(match3::Locked) && slot.GetChip() && CanCarry(*slot.GetChip());
    }
    void SpawnAdditionalItem(Chip& chip) {
        auto* item =
            match3::ContentAssistant::GetItem<AdditionalItemAbility>(additionalItemAbilityName);
        if (item) {
            chip.AddAbility(*item);
            ++currentItemsCount;
            ++totalItemsCount;
        }
    }
    void OnCollectChip(engine::Vec3 place) {
        ++collected;
        --currentItemsCount;
        match3::Show::Fly(flyTemplate, place, place + engine::Vec3{0, flyOffset, 0}, 1);
    }

    int collected = 0;
    int currentItemsCount = 0;  // on the board
    int totalItemsCount = 0;    // that have come in this level
};

FIELDS(CollectableAdditionalCurrencyTaskLogic, minStartItemsCount, maxStartItemsCount,
       maxOnFieldItemsCount, chance, maxCollectedItemsCount, pointPopup, flyTemplate, flyOffset,
       additionalItemAbility, additionalItemAbilityName)

}  // namespace events
