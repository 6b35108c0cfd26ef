#include "engine/base/Preferences.h"
#include "engine/canvas/Toggle.h"

namespace tools {

// A switch for whatever the game looks up among its preferences: 1 is on.
class PlayerPrefsToggle : public engine::Component {
    REFLECTED(engine::Component)

    std::string key;
    engine::Ref<engine::Toggle> toogle;

    void WhenCreated() override;
    void Store(bool on);
};

FIELDS(PlayerPrefsToggle, key, toogle)

// It listens only afterwards: what it reads needn't be written again.
void PlayerPrefsToggle::WhenCreated() {
    toogle->SetOn(engine::Preferences::GetWhole(key) == 1);
    toogle->changed.Add(this, &PlayerPrefsToggle::Store);
}

void PlayerPrefsToggle::Store(bool on) {
    engine::Preferences::SetWhole(key, on ? 1 : 0);
    engine::Preferences::FlushSoon();
}

}  // namespace tools
