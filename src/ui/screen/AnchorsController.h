#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "ui/screen/IAnchor.h"

namespace ui {

// The screen's named points. Of several with one name the last to come counts that is on
// the screen: panels that slide in keep theirs while they wait outside.
class AnchorsController {
public:
    engine::Event<IAnchor&> OnAnchorAdded;
    engine::Event<IAnchor&> OnAnchorRemoved;

    void AddAnchor(IAnchor* anchor);
    void RemoveAnchor(IAnchor* anchor);

    IAnchor* GetAnchor(const std::string& id) const;  // null when there is none
    // In the world; zero when there is none.
    engine::Vec3 GetPosition(const std::string& id) const;

private:
    std::map<std::string, std::vector<engine::Ref<IAnchor>>> anchors;
};

}  // namespace ui
