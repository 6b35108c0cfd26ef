#include "engine/data/FieldText.h"
#include "engine/script/Script.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/pets/Match3LogicConsumableHelperPart.h"

namespace tools {

using Helper = events::Match3LogicConsumableHelperPart;

static std::vector<Helper*> Helpers() {
    std::vector<Helper*> all;
    if (auto* running = events::EventController::Instance()) {
        for (auto* event : running->GetEvents<events::CompositeEventItem>()) {
            std::ranges::copy(event->GetParts<Helper>(), std::back_inserter(all));
        }
    }
    return all;
}

static const engine::ScriptCommand feed{"feed", "the plate of who helps in the open level is full",
                                        [](engine::Script&, auto) {
                                            for (Helper* helper : Helpers()) {
                                                if (helper->Active()) {
                                                    return helper->Spawn();
                                                }
                                            }
                                            throw engine::ScriptError("somebody who helps");
                                        }};

// "3 0 1, MonkeyHelper"
static const engine::ScriptValue helpers("helpers", [] {
    std::string owned, chosen;
    for (Helper* helper : Helpers()) {
        owned += (owned.empty() ? "" : " ") + std::to_string(helper->Owned());
        chosen += helper->Active() ? ", " + engine::NameOf(helper->_currencyType) : "";
    }
    return owned + chosen;
});

}  // namespace tools
