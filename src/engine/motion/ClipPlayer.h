#pragma once

#include <deque>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/motion/Clip.h"
#include "engine/motion/Property.h"

namespace engine {

// Plays clips on its object and those below, one at a time:
//
//     co_await Seconds(player.Play("destroy"));
//
// A clip that it doesn't have takes no time and changes nothing.
class ClipPlayer : public Component {
    REFLECTED(Component)
    static constexpr StepMoment Moment = StepMoment::Clips;

    Refs<Clips> clips;      // of two with one name, the first counts
    std::string startClip;  // played each time the object is switched on
    float speed = 1;

    // Each returns how long that clip takes, in seconds. Its first pose is there at once. A clip
    // that loops and plays already goes on.
    float Play(const std::string& name);
    float Queue(const std::string& name);  // when the one at hand is over; a loop ends its round
    float FadeTo(const std::string& name, float seconds = 0.2f);  // softly from what is there
    void Stop();

    bool Has(const std::string& name) const { return Find(name) != nullptr; }
    float Length(const std::string& name) const;
    bool IsPlaying() const { return clip != nullptr; }
    bool IsPlaying(const std::string& name) const { return clip && clip->name == name; }
    std::string PlayingClip() const { return clip ? clip->name : ""; }

    // For this player alone, in place of the one that its clips have under the name.
    void Replace(const std::string& name, std::shared_ptr<const Clip> clip);

    // Without playing: the pose at a time.
    void Show(const std::string& name, float seconds);
    // By hand, while the component is switched off.
    void Advance(float seconds);

    void WhenEnabled() override;
    void WhenDisabled() override { Stop(); }
    void EachStep() override;

private:
    struct Target {
        Property property;
        TweenValue before;  // for fading
    };

    std::shared_ptr<const Clip> Find(const std::string& name) const;
    void Switch(const std::shared_ptr<const Clip>& next, double fadeSteps);
    void Begin(std::shared_ptr<const Clip> next, double fadeSteps, double at = 0);
    void Go(double steps);
    void Pose();
    void Call(const Clip& playing, double after, double upTo);  // what is due in between

    std::map<std::string, std::shared_ptr<const Clip>> replaced;
    std::deque<std::shared_ptr<const Clip>> queue;

    std::shared_ptr<const Clip> clip;  // null while nothing plays
    std::vector<Target> targets;       // one for each of its tracks
    double time = 0;
    double called = -1;  // all calls up to this time
    double fade = 0;
    int begun = 0;              // how many so far
    std::int64_t begunIn = -1;  // the step
};

}  // namespace engine
