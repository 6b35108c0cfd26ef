/*
 * Keeps the started tweens and moves each on by one step of its own time. Start gives a task a
 * fresh run number and notes it in the entry too; EachStep skips and then erases the entries whose
 * number no longer fits, so stopping or restarting a task needs no search here. Remember and Find
 * work on weak pointers and keep no task alive.
 */
#include "engine/motion/TweenRunner.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/Time.h"

namespace engine {

FIELDS(TweenRunner)

TweenRunner& TweenRunner::Current() {
    static Ref<TweenRunner> last;
    World& world = World::Current();
    if (!last || last->world != &world) {
        last = world.Top().Find<TweenRunner>();
    }
    if (!last) {
        SceneObject& object = world.Create("tweens");
        world.KeepAcrossScenes(object);
        last = &object.Add<TweenRunner>();
        last->world = &world;
    }
    return *last;
}

void TweenRunner::Start(std::shared_ptr<TweenTask> task) {
    task->run = ++runs;
    running.push_back({std::move(task), runs, Time::Step()});
}

void TweenRunner::EachStep() {
    // What a tween calls may start others, which push_back into this vector: so the count is taken
    // beforehand and the entry is copied, not referred to.
    for (std::size_t i = 0, count = running.size(); i < count; ++i) {
        auto [task, run, since] = running[i];
        bool stands = !task->realTime && Time::Delta() == 0;
        if (task->run != run || since == Time::Step() || stands) {
            continue;
        }
        try {
            task->GoTo(++task->elapsed);
        } catch (const std::exception& error) {
            Log::Error("A tween ended: {0}", error.what());
            task->Kill();
        }
    }
    std::erase_if(running, [](const Running& one) { return one.task->run != one.run; });
}

void TweenRunner::Remember(const std::shared_ptr<TweenTask>& task) {
    std::erase_if(remembered, [&](auto& one) { return one.expired() || one.lock() == task; });
    remembered.push_back(task);
}

std::vector<std::shared_ptr<TweenTask>> TweenRunner::Find(const SceneObject* owner,
                                                          std::string_view id) const {
    std::vector<std::shared_ptr<TweenTask>> found;
    for (auto& one : remembered) {
        std::shared_ptr<TweenTask> task = one.lock();
        if (task && owner && task->belongsTo == owner && task->id == id) {
            found.push_back(std::move(task));
        }
    }
    return found;
}

}  // namespace engine
