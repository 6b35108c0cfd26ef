#include "engine/device/GyroSensor.h"

#include <SDL.h>

#include "engine/input/Gyroscope.h"

namespace engine {

void GyroSensor::Update() {
    if (Gyroscope::IsOn() != opened) {
        Gyroscope::IsOn() ? Open() : Close();
    }
    float rate[3];
    if (sensor && SDL_SensorGetData(sensor, rate, 3) == 0) {
        Gyroscope::Tell({rate[0], rate[1], rate[2]});
    }
}

void GyroSensor::Open() {
    opened = true;
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) {
        return;
    }
    for (int i = 0; i < SDL_NumSensors() && !sensor; ++i) {
        if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_GYRO) {
            sensor = SDL_SensorOpen(i);
        }
    }
}

void GyroSensor::Close() {
    if (sensor) {
        SDL_SensorClose(sensor);
        sensor = nullptr;
    }
    opened = false;
}

}  // namespace engine
