#pragma once

#include <array>
#include <cmath>

namespace engine {

struct Vec2 {
    float x = 0;
    float y = 0;

    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend Vec2 operator*(Vec2 a, float f) { return {a.x * f, a.y * f}; }
    friend Vec2 operator/(Vec2 a, float f) { return {a.x / f, a.y / f}; }
    friend Vec2 operator-(Vec2 a) { return {-a.x, -a.y}; }
    Vec2& operator+=(Vec2 b) { return *this = *this + b; }
    Vec2& operator-=(Vec2 b) { return *this = *this - b; }
    Vec2& operator*=(float f) { return *this = *this * f; }
    friend bool operator==(Vec2, Vec2) = default;

    float Length() const { return std::sqrt(x * x + y * y); }
};

struct Vec3 {
    float x = 0;
    float y = 0;
    float z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float ax, float ay, float az = 0) : x(ax), y(ay), z(az) {}
    constexpr Vec3(Vec2 v) : x(v.x), y(v.y) {}

    Vec2 Flat() const { return {x, y}; }

    friend Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vec3 operator*(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
    friend Vec3 operator*(Vec3 a, float f) { return {a.x * f, a.y * f, a.z * f}; }
    friend Vec3 operator/(Vec3 a, float f) { return {a.x / f, a.y / f, a.z / f}; }
    friend Vec3 operator-(Vec3 a) { return {-a.x, -a.y, -a.z}; }
    Vec3& operator+=(Vec3 b) { return *this = *this + b; }
    Vec3& operator-=(Vec3 b) { return *this = *this - b; }
    friend bool operator==(Vec3, Vec3) = default;

    float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

inline float Dot(Vec2 a, Vec2 b) {
    return a.x * b.x + a.y * b.y;
}
inline float Dot(Vec3 a, Vec3 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}
inline float Distance(Vec3 a, Vec3 b) {
    return (a - b).Length();
}
inline float Distance(Vec2 a, Vec2 b) {
    return (a - b).Length();
}

template <class T>
T Mix(T from, T to, float part) {
    return from + (to - from) * part;
}

// Straight colour, not multiplied by its alpha.
struct Colour {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }

    friend Colour operator+(Colour x, Colour y) {
        return {x.r + y.r, x.g + y.g, x.b + y.b, x.a + y.a};
    }
    friend Colour operator-(Colour x, Colour y) {
        return {x.r - y.r, x.g - y.g, x.b - y.b, x.a - y.a};
    }
    friend Colour operator*(Colour x, Colour y) {
        return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a};
    }
    friend Colour operator*(Colour x, float f) { return {x.r * f, x.g * f, x.b * f, x.a * f}; }
    friend bool operator==(Colour, Colour) = default;
};

// Lower left corner and size; y points up.
struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    Vec2 Min() const { return {x, y}; }
    Vec2 Max() const { return {x + width, y + height}; }
    Vec2 Size() const { return {width, height}; }
    Vec2 Centre() const { return {x + width / 2, y + height / 2}; }
    // Counter-clockwise from the lower left.
    std::array<Vec2, 4> Corners() const { return {Min(), {Max().x, y}, Max(), {x, Max().y}}; }
    bool Contains(Vec2 p) const {
        return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height;
    }
    friend bool operator==(Rect, Rect) = default;
};

}  // namespace engine
