#include "tools/testing/BaseTestObject.h"

#include "core/util/Settings.h"
#include "engine/scene/SceneObject.h"
#include "settings/GameSettings.h"

namespace tools {

FIELDS(BaseTestObject)

void BaseTestObject::WhenCreated() {
    isTest = core::Settings::Get<settings::GameSettings>().IsTest();
    Object().SetActive(isTest);
}

}  // namespace tools
