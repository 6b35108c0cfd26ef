#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/IAnchor.h"

namespace ui {

// Gives a point of the screen a name while it is there:
//
//     coins: Counter
//       + UIAnchor coins, m_Transform icon
class UIAnchor : public engine::Component, public IAnchor {
    REFLECTED(engine::Component)
    std::string m_Id;
    engine::Ref<engine::SceneObject> m_Transform;  // unless told, its own object

    const std::string& Id() const override { return m_Id; }
    void SetId(std::string id) override { m_Id = std::move(id); }
    engine::SceneObject* Position() const override {
        return m_Transform ? m_Transform.Get() : &Object();
    }
    void SetPosition(engine::SceneObject* point) override { m_Transform = point; }
    void Interact() override {}

    // Under another name from now on.
    void ReAddAnchor(const std::string& newId);

    void WhenEnabled() override;
    void WhenDisabled() override;
};

}  // namespace ui
