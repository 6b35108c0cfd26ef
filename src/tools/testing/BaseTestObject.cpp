#include "tools/testing/BaseTestObject.h"

#include "engine/scene/SceneObject.h"
#include "game/settings/ResourceManager.h"

namespace tools {

FIELDS(BaseTestObject)

void BaseTestObject::WhenCreated() {
    isTest = game::ResourceManager::GetGameSettings().IsTest();
    Object().SetActive(isTest);
}

}  // namespace tools
