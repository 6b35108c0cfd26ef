#pragma once

#include <memory>

#include "engine/data/DataAsset.h"
#include "engine/data/Outline.h"
#include "engine/scene/SceneObject.h"

namespace engine {

class TemplateBuilder;

// A scene file, read once and copied as often as wanted: a window, a button, a whole scene.
//
//     with text "", colour green                     what whoever uses it may set, with its
//     defaults button: Image "button-$colour", size 320 120
//       label: Label $text, fill 24 12 24 24
//
// A line is an object: its name, a component or another file of parts/, and clauses. First come the
// places:  at [top-left] x y   size w h   fill [left bottom right top]   across left right
//          upright bottom top   pivot x y   turn degrees   scale s | x y   off   tag name   layer n
// `at top 0 -40` puts its upper edge 40 below the parent's. All other clauses are fields of its
// components. "+ Pulse seconds 2" adds a component, other lines below it are its children.
// "clicked Close" calls the nearest method of that name, on the object itself or above;
// "clicked door.Open wide" the one of the object named door, or of that data asset, with a value.
class Template : public DataAsset {
    REFLECTED(DataAsset)

    // The copy's creation hooks run inside this call.
    SceneObject& Make(SceneObject* parent = nullptr) const;

    const SceneObject& Root() const { return *root; }

    // Of lines that are no file by themselves. Null, and reported, when they hold no object.
    static std::unique_ptr<Template> Read(const Outline& outline);

    void WhenRead() override;

private:
    friend class TemplateBuilder;
    std::unique_ptr<SceneObject> root;         // never wakes
    std::shared_ptr<TemplateBuilder> builder;  // until all is read
};

}  // namespace engine
