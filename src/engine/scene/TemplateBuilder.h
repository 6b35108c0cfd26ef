#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/data/Outline.h"
#include "engine/data/ReadFields.h"
#include "engine/scene/Template.h"

namespace engine {

// Makes the objects of one scene file, and those of the parts that it uses.
class TemplateBuilder {
public:
    explicit TemplateBuilder(const Outline& outline) : outline(outline) {}

    std::unique_ptr<Template> Build();

private:
    SceneObject& BuildObject(const OutlineLine& line, const std::string& file, SceneObject* parent);
    // The object of another file; clauses that set what the file declares are taken out of the
    // line.
    SceneObject& BuildPart(const Outline& part, OutlineLine& line, SceneObject* parent);
    SceneObject& NewObject(const std::string& name, SceneObject* parent);

    void AddComponent(SceneObject& object, const OutlineLine& line, const std::string& file);
    void ReadClauses(SceneObject& object, const OutlineLine& line, const std::string& file);
    bool ReadField(SceneObject& object, const OutlineClause& clause, const OutlineLine& line,
                   const std::string& file);
    FieldReader& ReaderFor(SceneObject& object, const std::string& file);

    const Outline& outline;
    std::unique_ptr<SceneObject> root;
    std::vector<std::unique_ptr<FieldReader>> readers;
    std::vector<std::unique_ptr<Outline>> parts;
};

}  // namespace engine
