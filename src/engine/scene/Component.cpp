/*
 * Tells a component through its hooks what becomes of it. Refresh compares its present state with
 * the flags created and taking and calls the hooks for what has changed; Remove marks it gone at
 * once and leaves it in a list of the World; End stops its routines and runs the last hooks, once.
 * A flag is set before its hook runs, so that a hook which leads back here isn't called twice.
 */
#include "engine/scene/Component.h"

#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "engine/scene/Routines.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Component, enabled)

std::string Component::WrittenAt() const {
    return file ? Format("{0}:{1}", *file, line) : "";
}

// One who can't live with what stands in its file is told so; the others go on.
void Component::TakeIn() {
    try {
        WhenRead();
    } catch (const std::exception& error) {
        ReportData(file ? *file : "a copy", line, WhatHappened(*this, "WhenRead", error));
    }
}

void Component::SetEnabled(bool on) {
    enabled = on;
    Refresh();
}

void Component::Remove() {
    if (!Gone()) {
        MarkGone();
        World::Current().destroyedComponents.push_back(this);
    }
}

void Component::MarkGone() {
    if (created && !Gone()) {
        Guard(*this, "BeforeDestroyed", [this] { BeforeDestroyed(); });
    }
    Vanish();
}

// Brings the hooks up to date with what the object and the component are now.
void Component::Refresh() {
    bool active = !Gone() && object->InWorld() && object->IsActive();
    if (active && !created) {
        created = true;
        Guard(*this, "WhenCreated", [this] { WhenCreated(); });
        // WhenCreated may have removed the component or switched its object off, so both are asked
        // again.
        active = !Gone() && object->IsActive();
    }
    bool takes = active && enabled;
    if (takes && !taking) {
        taking = true;
        if (!started) {
            World::Current().unstarted.push_back(this);
        }
        Guard(*this, "WhenEnabled", [this] { WhenEnabled(); });
    } else if (!takes && taking) {
        taking = false;
        Guard(*this, "WhenDisabled", [this] { WhenDisabled(); });
    }
}

void Component::End() {
    if (ended) {
        return;
    }
    ended = true;
    Routines::Current().StopAllOf(*this);
    if (taking) {
        taking = false;
        Guard(*this, "WhenDisabled", [this] { WhenDisabled(); });
    }
    // Who never had WhenCreated gets no WhenDestroyed either.
    if (created) {
        Guard(*this, "WhenDestroyed", [this] { WhenDestroyed(); });
    }
}

}  // namespace engine
