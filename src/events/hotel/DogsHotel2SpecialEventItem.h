#pragma once

#include "events/SpecialEventItem.h"
#include "events/hotel/DogsHotel2EventPart.h"
#include "story/graph/QuestObject.h"

namespace events {

// An event in which the player only waits, see its DogsHotel2EventPart. The first time that it
// runs, a window tells what it is about, and a scene opens it. Later it begins at once.
class DogsHotel2SpecialEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    ui::WindowName _launcherPopupName;
    engine::Ref<story::QuestObject> cutScene;
    std::string saveKey;  // under which it remembers beyond its time that it was launched

    DogsHotel2EventPart& Goals() const { return *GetPart<DogsHotel2EventPart>(); }
    void Launch();

    void StartEvent() override;
    bool IsEventEnd() const override { return Goals().HasAll() || SpecialEventItem::IsEventEnd(); }
    UIEventWindow* GetSpecialEventPopup() override;
    std::string IconText() const override;
    std::string Badge() const override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Save(EventData::SEvent& record) const override;

private:
    void OnComplete();
};

}  // namespace events
