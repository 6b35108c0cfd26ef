/*
 * Counts down by the time of each step and, once below zero, starts again at delay and calls
 * UpdateClouds. That drops clouds destroyed meanwhile and updates the rest; subclasses can
 * override it and add clouds with MakeCloud.
 */
#pragma once

#include "core/util/InstantiateExtension.h"
#include "engine/scene/Time.h"
#include "ui/widgets/UICloud.h"

namespace ui {

// Looks now and then which clouds are needed. T is a kind of UICloud.
template <class T>
class CloudManager : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<T> cloudTemplate;  // lies ready, switched off
    float delay = 1;               // seconds

    engine::Refs<T> clouds;

    virtual void UpdateClouds() {
        // Has to come first: the loop below doesn't check for empty references.
        std::erase_if(clouds, [](const engine::Ref<T>& cloud) { return !cloud; });
        for (T* cloud : clouds) {
            cloud->UpdateCloud();
        }
    }

    void EachStep() override {
        m_time -= engine::Time::StepSeconds;
        if (m_time < 0) {
            m_time = delay;
            UpdateClouds();
        }
    }

protected:
    T& MakeCloud() {
        T& cloud = core::InstantiateExtension::InstantiateClone(*cloudTemplate,
                                                                core::Sibling::SetAsLastSibling);
        clouds.push_back(&cloud);
        return cloud;
    }

private:
    // Starting at 0, the first step of any length already triggers an update.
    float m_time = 0;
};

template <class T>
const engine::Type& CloudManager<T>::StaticType() {
    using Self = CloudManager;
    // Described once per T, on the first call; clouds isn't among the fields.
    static const engine::Type& type =
        engine::DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, cloudTemplate, delay)});
    return type;
}

}  // namespace ui
