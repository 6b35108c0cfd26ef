#pragma once

#include <deque>
#include <map>
#include <string>
#include <string_view>

#include "engine/scene/Template.h"

namespace levelscreen {

// Keeps the short effects of the board for their next time: the first that came back is the first
// to go out again. Each row of its file is a kind.
class PoolManager : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Template> pooled;

    // Null, and said in the log, when there is none of that name.
    engine::SceneObject* Pop(std::string_view group, engine::Vec3 place, float angle = 0);
    // One without a pool of its name is thrown away.
    void Push(engine::SceneObject& item);

private:
    const engine::SceneObject* Prototype(std::string_view group) const;

    std::map<std::string, std::deque<engine::Ref<engine::SceneObject>>, std::less<>> _poolList;
};

}  // namespace levelscreen
