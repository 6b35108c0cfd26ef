#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/data/Outline.h"
#include "engine/data/ReadFields.h"
#include "engine/scene/Template.h"

namespace engine {

// Makes the objects of one scene file, and those of the parts that it uses.
class TemplateBuilder {
public:
    // All objects of the file, which must stay until WhenRead() of the template has called
    // Finish(). Null, and reported, when it holds none.
    static std::unique_ptr<Template> Begin(const Outline& outline);
    // References among the objects, and to data assets.
    void Finish(SceneObject& built);

private:
    SceneObject& BuildObject(const OutlineLine& line, const std::string& file, SceneObject* parent);
    // The object of another file; clauses that set what the file declares are taken out of the
    // line.
    SceneObject& BuildPart(const Outline& part, OutlineLine& line, SceneObject* parent);
    const std::string& FindPart(const OutlineWord& kind);
    SceneObject& NewObject(const std::string& name, SceneObject* parent);

    void AddComponent(SceneObject& object, const OutlineLine& line, const std::string& file);
    void ReadClauses(SceneObject& object, const OutlineLine& line, const std::string& file);
    bool ReadField(SceneObject& object, const OutlineClause& clause, const OutlineLine& line,
                   const std::string& file);
    FieldReader& ReaderFor(SceneObject& object, const std::string& file);

    std::unique_ptr<SceneObject> root;
    std::vector<std::unique_ptr<FieldReader>> readers;
    std::vector<std::unique_ptr<Outline>> parts;
    std::map<std::pair<std::string_view, std::string>, std::string> partFiles;  // by who says what
    int level = 0;  // of parts within parts
};

}  // namespace engine
