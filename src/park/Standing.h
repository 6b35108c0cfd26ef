#pragma once

#include "engine/scene/Component.h"

namespace park {

// Something that stands in the park: its place is that of its feet, and what stands further back is
// drawn behind it. Whoever moves it calls Sort().
class Standing : public engine::Component {
    REFLECTED(engine::Component)
    float feet = 30;  // how far above the picture's lower edge, in the picture's units

    void Sort();
    void WhenCreated() override;
};

}  // namespace park
