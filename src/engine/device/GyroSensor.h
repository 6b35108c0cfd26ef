#pragma once

struct _SDL_Sensor;

namespace engine {

// The machine's gyroscope, if it has one. It is read only while somebody wants to know.
class GyroSensor {
public:
    ~GyroSensor() { Close(); }

    void Update();  // once a frame

private:
    void Open();
    void Close();

    _SDL_Sensor* sensor = nullptr;
    bool opened = false;  // or tried to
};

}  // namespace engine
