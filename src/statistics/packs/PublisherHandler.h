#pragma once

#include "analytics/Handlers.h"
#include "engine/scene/Component.h"
#include "statistics/packs/BackofficeSender.h"
#include "statistics/packs/MobileBackofficeStorage.h"

namespace statistics {

// Whoever writes records for the publisher. They are collected in packs and sent in rounds: every
// few seconds, and when the player comes to another place. It sits in the first scene and outlives
// it, since what is reported before it is there is lost.
class PublisherHandler : public engine::Component, public analytics::IBaseAnalyticsHandler {
public:
    static constexpr const char* LogsKey = "OstrelLogs";  // testers want to see all records

    void WhenCreated() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnPause(bool paused) override;
    void OnQuit() override { Leave(); }
    void OnSceneChanged(const std::string& previous, const std::string& now) override;

protected:
    // What it writes into. Called once, when the game starts.
    virtual void Open() = 0;
    virtual float UpdateTime() const = 0;  // seconds from one round to the next
    virtual MobileBackofficeStorage& Storage() = 0;
    virtual BackofficeSender& Sender() = 0;

    virtual void SaveEvents() { Storage().SaveEvents(); }
    virtual void SendEvents() { Sender().SendEvents(); }
    virtual void Leave();  // the game may be ended now, without another word

    bool IsStarted() const { return isStarted; }

private:
    void MakeRound();

    bool isStarted = false;
    float m_Time = 0;
};

}  // namespace statistics
