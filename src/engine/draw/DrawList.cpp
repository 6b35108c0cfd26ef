#include "engine/draw/DrawList.h"

#include <algorithm>

#include "engine/base/FindIn.h"

namespace engine {

namespace {

template <class Value>
Value FindByName(const std::vector<std::pair<std::string, Value>>& values, const std::string& name,
                 Value otherwise) {
    auto* found = FindIn(values, name, &std::pair<std::string, Value>::first);
    return found ? found->second : otherwise;
}

template <class Value>
void SetByName(std::vector<std::pair<std::string, Value>>& values, const std::string& name,
               Value value) {
    if (auto* found = FindIn(values, name, &std::pair<std::string, Value>::first)) {
        found->second = value;
    } else {
        values.emplace_back(name, value);
    }
}

Rect Overlap(Rect a, Rect b) {
    float left = std::max(a.x, b.x);
    float bottom = std::max(a.y, b.y);
    float right = std::min(a.Max().x, b.Max().x);
    float top = std::min(a.Max().y, b.Max().y);
    return {left, bottom, std::max(right - left, 0.f), std::max(top - bottom, 0.f)};
}

}  // namespace

float Material::Number(const std::string& name) const {
    return FindByName(numbers, name, 0.f);
}

void Material::SetNumber(const std::string& name, float value) {
    SetByName(numbers, name, value);
}

Colour Material::GetColour(const std::string& name) const {
    return FindByName(colours, name, Colour());
}

void Material::SetColour(const std::string& name, Colour value) {
    SetByName(colours, name, value);
}

void DrawList::Clear() {
    quads.clear();
    batches.clear();
    clips.clear();
    state = Batch();
}

Rect DrawList::PushClip(Rect clip) {
    clips.push_back(clips.empty() ? clip : Overlap(clips.back(), clip));
    state.clipped = true;
    state.clip = clips.back();
    return state.clip;
}

void DrawList::PopClip() {
    clips.pop_back();
    state.clipped = !clips.empty();
    state.clip = clips.empty() ? Rect() : clips.back();
}

void DrawList::Add(const Quad& quad) {
    Open(Batch::Kind::Quads).count++;
    quads.push_back(quad);
}

void DrawList::AddBlur(Rect place, float radius, Colour tint) {
    Batch& batch = Open(Batch::Kind::Blur);
    batch.count = 1;
    batch.blurRadius = radius;
    quads.push_back({.corners = place.Corners(), .colours = tint});
}

void DrawList::TakePhoto(ImageId photo) {
    Open(Batch::Kind::Photo).count = 1;
    quads.push_back({.image = photo});
}

// The batch that the next quad belongs to: the last one as long as the state stays the same.
Batch& DrawList::Open(Batch::Kind kind) {
    if (!batches.empty() && kind == Batch::Kind::Quads) {
        Batch& last = batches.back();
        if (last.kind == kind && last.blend == state.blend && last.material == state.material &&
            last.clipped == state.clipped && last.clip == state.clip) {
            return last;
        }
    }
    Batch& batch = batches.emplace_back(state);
    batch.kind = kind;
    batch.first = static_cast<std::uint32_t>(quads.size());
    return batch;
}

}  // namespace engine
