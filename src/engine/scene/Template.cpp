#include "engine/scene/Template.h"

#include "engine/data/Assets.h"
#include "engine/scene/TemplateBuilder.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Template)

SceneObject& Template::Make(SceneObject* parent) const {
    return World::Current().Clone(*root, parent);
}

static std::unique_ptr<DataAsset> ReadTemplate(const Outline& outline) {
    return TemplateBuilder(outline).Build();
}

static const Assets::KnownKind sceneFiles(".scene", ReadTemplate);

}  // namespace engine
