#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "sdk/account/AccountAnswers.h"
#include "sdk/kit/ApplicationIconView.h"

namespace sdk {

enum class ApplicationType { Current, Installed, NotInstalled };

// The card of a game of the maker's.
class ApplicationView : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> _textElement;
    engine::Ref<ApplicationIconView> _iconView;
    engine::Refs<engine::SceneObject> _skins;  // what it looks like as each ApplicationType
    engine::Ref<engine::Button> _settingsButton;
    engine::Ref<engine::Button> _signOutButton;
    engine::Ref<engine::Button> _openAppButton;
    engine::Ref<engine::Button> _installButton;

    void SetAppData(const UserApplicationData& data, ApplicationType type);
    std::int16_t Id() const { return _id; }

private:
    std::int16_t _id = 0;
};

}  // namespace sdk
