#include "tools/testing/BaseTestObject.h"

#include "core/settings/ResourceManager.h"
#include "engine/scene/SceneObject.h"

namespace tools {

FIELDS(BaseTestObject)

void BaseTestObject::WhenCreated() {
    isTest = core::ResourceManager::GetGameSettings().IsTest();
    Object().SetActive(isTest);
}

}  // namespace tools
