#include "tools/testing/BaseTestObject.h"

#include "engine/scene/SceneObject.h"
#include "settings/ResourceManager.h"

namespace tools {

FIELDS(BaseTestObject)

void BaseTestObject::WhenCreated() {
    isTest = settings::ResourceManager::GetGameSettings().IsTest();
    Object().SetActive(isTest);
}

}  // namespace tools
