#pragma once

#include "tools/cheats/TestLoadSaveButton.h"

namespace tools {

// A panel with a button for each prepared save.
class TestLoadSave : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<TestLoadSaveButton> templateButton;

    void WhenEnabled() override;

private:
    bool _isInitialize = false;
};

}  // namespace tools
