#pragma once

#include <string>

#include "events/EventController.h"
#include "events/SpecialEventItem.h"
#include "tests/flow/WholeGame.h"

namespace events {

// Small events in the game as it ships, with its windows, scenes and sounds.
class EventsInGame : public flow::WholeGame {
protected:
    static SpecialEventItem& Run(const std::string& id, const std::string& parts,
                                 const std::string& kind = "SpecialEventItem") {
        engine::DataAsset& file =
            Add("Event" + id, kind + "\n  id " + id + ", popupName NightPicnicPopup\n" + parts);
        core::Settings::Get<SpecialEventSettings>().items.Every().push_back(
            &dynamic_cast<EventItem&>(file));
        EventController::Instance()->StartLocally(id, 1000, 0);
        return dynamic_cast<SpecialEventItem&>(*EventController::Instance()->GetByKey(id));
    }
    static engine::DataAsset& Add(const std::string& name, const std::string& text) {
        const std::string file = "events:" + name;
        return engine::Assets::Add(file, engine::Assets::ReadText(text, file + ".asset"));
    }
    static std::string OpenWindow() {
        ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetLastWindow();
        return window ? window->nameId : "none";
    }
};

}  // namespace events
