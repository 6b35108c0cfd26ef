/*
 * Lets a group of pictures, or several art roots, be handled as one thing with a layer, an order
 * and a fade. In a plain group the order set is that of the picture at the back, while the order
 * read is that of the first, in front. A composite passes calls on to its parts and answers from
 * its own defaults only while it has none.
 */
#include "levelscreen/view/ArtRoots.h"

#include <algorithm>
#include <ranges>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/motion/Tween.h"

namespace levelscreen {

FIELDS(ArtRootDummy)
FIELDS(ArtRootGroup, renderers)
FIELDS(ArtRootHorizontalGroup)
FIELDS(ArtRootComposite, compositeList)

const std::string& ArtRootDummy::GetLayer() const {
    // Static because a reference to it is returned, which must outlive the call.
    static const std::string layer = "Default";
    return layer;
}

// --- a group of pictures

void ArtRootGroup::WhenStarted() {
    if (renderers.empty()) {
        engine::Log::Warning("{0} ArtRootGroup is empty!", Object().Name());
        return;
    }
    // The flag is false until this has run, so reading or setting the layer of a group not yet
    // started throws, as it does for mixed layers.
    _initialized = std::ranges::all_of(renderers, [this](const auto& one) {
        return one->sortingLayer == renderers[0]->sortingLayer;
    });
    if (!_initialized) {
        engine::Log::Warning("{0} ArtRootGroup must have once sortingLayerName!", Object().Name());
    }
}

void ArtRootGroup::Check() const {
    if (!_initialized) {
        throw std::logic_error(
            engine::Format("{0} Fail! Please check log exception!", Object().Name()));
    }
}

const std::string& ArtRootGroup::GetLayer() const {
    Check();
    return renderers[0]->sortingLayer;
}

void ArtRootGroup::SetLayer(const std::string& layer) {
    Check();
    for (auto& one : renderers) {
        one->sortingLayer = layer;
    }
}

int ArtRootGroup::GetOrderLayer() const {
    // No Check here: pictures of mixed layers still have an order, and at() throws for an empty
    // group.
    return renderers.at(0)->order;
}

void ArtRootGroup::SetOrderLayer(int order) {
    // From back to front: with three pictures and order 5, the last gets 5, the middle one 6 and
    // the first 7.
    for (auto& one : std::views::reverse(renderers)) {
        one->order = order++;
    }
}

void ArtRootGroup::Fade(engine::Colour to, float seconds, float delay) {
    for (auto& one : renderers) {
        engine::Tween::Tint(one, to, seconds).SetDelay(delay);
    }
}

void ArtRootHorizontalGroup::SetOrderLayer(int order) {
    for (auto& one : renderers) {
        one->order = order;
    }
}

// --- several as one

const std::string& ArtRootComposite::GetLayer() const {
    return compositeList.empty() ? _defaultLayer : compositeList[0]->GetLayer();
}

void ArtRootComposite::SetLayer(const std::string& layer) {
    _defaultLayer = layer;
    for (auto& one : compositeList) {
        one->SetLayer(layer);
    }
}

int ArtRootComposite::GetOrderLayer() const {
    return compositeList.empty() ? _defaultOrderLayer : compositeList[0]->GetOrderLayer();
}

void ArtRootComposite::SetOrderLayer(int order) {
    _defaultOrderLayer = order;
    for (auto& one : std::views::reverse(compositeList)) {
        // Each part starts above the front of the one behind it. With groups of three and two
        // pictures and order 5, the second group takes 5 and 6, the first 7 to 9, and the
        // composite then reports 9.
        one->SetOrderLayer(order);
        order = one->GetOrderLayer() + 1;
    }
}

void ArtRootComposite::Fade(engine::Colour to, float seconds, float delay) {
    for (auto& one : compositeList) {
        one->Fade(to, seconds, delay);
    }
}

}  // namespace levelscreen
