#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "core/types/SoftCurrencyType.h"
#include "events/save/EventPrefs.h"
#include "game/save/SerializationHelper.h"

namespace events {

// The part of the save that knows the live events: one record for each of them.
class EventData : public core::BaseData {
    REFLECTED(core::BaseData)

    // All parts of an event write into its one record, each into a field of its own. A kind of
    // event that needs more fields derives a record from this one: see EventStarter.
    struct SEvent {
        virtual ~SEvent() = default;
        static const engine::Type& StaticType();
        virtual const engine::Type& GetType() const { return StaticType(); }

        std::string id;
        core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;
        bool started = false;
        int progress = 0;
        std::int64_t startDate = 0;
        std::int64_t endDate = 0;
        bool viewedStartCutscene = false;
        bool viewedFinishCutscene = false;
        int levelsCompleteAfterStart = 0;
        std::vector<int> rewards;    // those that were given
        std::vector<int> cutscenes;  // those that were seen
        bool ended = false;          // it is kept in case that its end is put off
    };

    SEvent* GetEventSave(const std::string& id) const;  // null when there is none
    void RemoveEvent(const std::string& id);
    void KeepEnded();  // and remove all others
    void AddEvent(std::unique_ptr<SEvent> record) { m_Events.push_back(std::move(record)); }
    const std::vector<std::unique_ptr<SEvent>>& Events() const { return m_Events; }

    EventPrefs& GetPrefs() { return m_Prefs; }

    void Update() override;

    void OnBeforeSerialize();
    void OnAfterDeserialize();

private:
    std::vector<std::unique_ptr<SEvent>> m_Events;
    std::vector<game::JSONSerializedElement> items;  // the same, as the file has them
    EventPrefs m_Prefs;
};

}  // namespace events
