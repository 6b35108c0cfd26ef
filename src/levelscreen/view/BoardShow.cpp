/*
 * Carries out what the board asks to be seen and heard. Effects, bolts and flyers come from the
 * PoolManager on the same object, whose Pop may give null, and then nothing more is set up. Clips
 * and flights of pieces act on the child named art, so the piece itself keeps its place; a piece
 * without that child is left alone.
 */
#include "levelscreen/view/BoardShow.h"

#include <algorithm>

#include "engine/data/Assets.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/view/BoardFlyAnimation.h"
#include "levelscreen/view/Lightning.h"
#include "levelscreen/view/PoolManager.h"
#include "match3/board/Constants.h"

namespace levelscreen {

using engine::ClipPlayer;
using engine::SceneObject;
using engine::Tween;

FIELDS(BoardShow)

void BoardShow::ShowSound(std::string_view name, float delay) {
    AudioAssistant::Shot(name, delay);
}

// --- effects

void BoardShow::ShowEffect(std::string_view name, engine::Vec3 place, float angle) {
    Object().Need<PoolManager>().Pop(name, place, angle);
}

void BoardShow::ShowLightning(const engine::Component& from, const engine::Component& to) {
    // The bolt takes its line from its two ends in the world, so the place given to Pop does not
    // matter. Both ends must be set before its next late step, which would otherwise begin to fade
    // it.
    if (SceneObject* bolt =
            Object().Need<PoolManager>().Pop(match3::Constants::SMOOTH_LIGHTNING, {})) {
        auto* lightning = bolt->Get<SmoothLightning>();
        lightning->start = &from.Object();
        lightning->end = &to.Object();
    }
}

void BoardShow::ShowFly(std::string_view name, engine::Vec3 from, engine::Vec3 to, float seconds) {
    SceneObject* flyer = Object().Need<PoolManager>().Pop(name, from);
    if (auto* flight = flyer ? flyer->Get<BoardFlyAnimation>() : nullptr) {
        // A flyer does not return to the pool: it is destroyed when its whole sequence is over,
        // which can be later than the given seconds.
        flight->Fly(to, seconds).AlsoOnComplete(flyer, [flyer] { flyer->Destroy(); });
    }
}

// --- clips

// A kind may have clips of its own; they come before those that all share.
static ClipPlayer* PlayerOf(const engine::Component& who) {
    SceneObject* art = who.Object().Child("art");
    if (!art) {
        return nullptr;
    }
    auto& player = art->GetOrAdd<ClipPlayer>();
    engine::Ref shared = engine::Assets::Get<engine::Clips>("match3:clips/Piece");
    // This runs for each request, so the shared clips are added only if the player does not have
    // them yet.
    if (!std::ranges::count(player.clips, shared)) {
        player.clips.push_back(shared);
    }
    return &player;
}

void BoardShow::ShowClip(const engine::Component& who, std::string_view name, When when) {
    if (ClipPlayer* player = PlayerOf(who)) {
        const std::string clip(name);
        when == When::Now ? player->Play(clip) : player->Queue(clip);
    }
}

void BoardShow::ShowStop(const engine::Component& who) {
    if (ClipPlayer* player = PlayerOf(who)) {
        player->Stop();
        player->Show("Idle", 0);
    }
}

void BoardShow::ShowFlight(const engine::Component& who, engine::Vec3 place, float seconds) {
    if (SceneObject* art = who.Object().Child("art")) {
        Tween::MoveInWorld(art, place, seconds).SetEase(engine::Ease::InQuad);
        Tween::Scale(art, 0.5f, seconds);
    }
}

}  // namespace levelscreen
