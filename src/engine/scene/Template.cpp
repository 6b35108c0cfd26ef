#include "engine/scene/Template.h"

#include <utility>

#include "engine/data/Assets.h"
#include "engine/scene/TemplateBuilder.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Template)

SceneObject& Template::Make(SceneObject* parent) const {
    return World::Current().Clone(*root, parent);
}

static std::unique_ptr<DataAsset> BeginTemplate(const Outline& outline) {
    return TemplateBuilder::Begin(outline);
}

static const Assets::KnownKind sceneFiles(".scene", BeginTemplate);

std::unique_ptr<Template> Template::Read(const Outline& outline) {
    std::unique_ptr<Template> made = TemplateBuilder::Begin(outline);
    if (made) {
        made->WhenRead();
    }
    return made;
}

// Two scene files may name each other: only now can this one be found.
void Template::WhenRead() {
    std::exchange(builder, nullptr)->Finish(*root);
}

}  // namespace engine
