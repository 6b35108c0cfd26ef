#include "engine/scene/World.h"

namespace core {

// Calls a method on an object of another scene, which can't be wired since it is only known by its
// name. The method is given the object named `objecValueName`, if there is one.
class SendMessageHelper : public engine::Component {
    REFLECTED(engine::Component)
    std::string targetName;
    std::string objecValueName;
    std::string methodName;

    void FindAndSendMessage() {
        if (engine::SceneObject* target = engine::World::Current().Find(targetName)) {
            Send(*target);
        }
    }

    // To its parents too.
    void FindAndSendMessageUpwards() {
        engine::Ref<engine::SceneObject> target = engine::World::Current().Find(targetName);
        while (target) {
            Send(*target);
            target = target->Parent();
        }
    }

private:
    void Send(engine::SceneObject& target) {
        engine::Value value;
        if (engine::SceneObject* object = engine::World::Current().Find(objecValueName)) {
            value = engine::ToValue(object);
        }
        std::vector<engine::WiredCall> calls;
        for (auto& component : target.Components()) {
            engine::WiredCall call{component.get(), nullptr, 0, value};
            call.method = component->GetType().FindMethod(methodName, call.offset);
            if (call.method) {
                calls.push_back(call);
            }
        }
        for (engine::WiredCall& call : calls) {
            call({});
        }
    }
};

FIELDS(SendMessageHelper, targetName, objecValueName, methodName)
METHODS(SendMessageHelper, FindAndSendMessage, FindAndSendMessageUpwards)

}  // namespace core
