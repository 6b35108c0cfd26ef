#include "audio/AudioEmitter.h"
#include "engine/input/Pointer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

// What can make a sound: a click, coming and going, a wheel.

namespace audio {

class AudioTrigger : public AudioEmitter, public engine::TakesClick {
    REFLECTED(AudioEmitter)
    void WhenClicked(const engine::Pointer&) override { PlayUISound(); }
};

class OnEnableAudioEmitter : public AudioEmitter {
    REFLECTED(AudioEmitter)
    void WhenEnabled() override { PlayUISound(); }
};

class OnDisableAudioEmitter : public AudioEmitter {
    REFLECTED(AudioEmitter)
    void WhenDisabled() override { PlayUISound(); }
};

// Clicks while a wheel turns, in whichever direction it goes.
class RotationAudioEmitter : public AudioEmitter {
    REFLECTED(AudioEmitter)
    float _angle = 30;  // degrees from one sound to the next
    float _time = 1;    // seconds after which it is silent
    float _offset = 0;  // degrees that count as turned already

    void WhenCreated() override { SetEnabled(false); }

    void StartPlayer() {
        _sumAngle = _offset;
        _startTime = engine::Time::Now();
        _prevAngle = Angle();
        SetEnabled(true);
    }

    void EachStep() override {
        if (engine::Time::Now() - _startTime >= _time) {
            SetEnabled(false);
            return;
        }
        const float now = Angle();
        const float turned = now - std::exchange(_prevAngle, now);
        _sumAngle += turned < 0 ? turned + 360 : turned;
        if (_sumAngle > _angle) {
            _sumAngle -= _angle;
            PlayUISound();
        }
    }

private:
    float Angle() const {
        const float angle = std::fmod(Object().Angles().z, 360.f);
        return angle < 0 ? angle + 360 : angle;
    }

    double _startTime = 0;
    float _prevAngle = 0;
    float _sumAngle = 0;
};

FIELDS(AudioTrigger)
FIELDS(OnEnableAudioEmitter)
FIELDS(OnDisableAudioEmitter)
FIELDS(RotationAudioEmitter, _angle, _time, _offset)
METHODS(RotationAudioEmitter, StartPlayer)

}  // namespace audio
