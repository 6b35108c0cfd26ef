#pragma once

#include <string>

#include "core/types/BaseData.h"
#include "engine/base/Json.h"

namespace game {

// The part of a feature that isn't built yet: what was read is written again as it was.
class KeptData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::string json = "{}";

    const std::string& WriteJson() const { return json; }
    void ReadJson(const engine::Json& read) { json = read.Write(); }
};

// Each gives way to the class of the same name as soon as its feature has one.
using QuestData = KeptData;          // Awaits QuestData: take it from there.
using BuildingData = KeptData;       // Awaits BuildingData: take it from there.
using BusinessData = KeptData;       // Awaits BusinessData: take it from there.
using AdvertisementData = KeptData;  // Awaits AdvertisementData: take it from there.
using RequestData = KeptData;        // Awaits RequestData: take it from there.
using IAPData = KeptData;            // Awaits IAPData: take it from there.
using TrackerData = KeptData;        // Awaits TrackerData: take it from there.
using FUEData = KeptData;            // Awaits FUEData: take it from there.
using ShopData = KeptData;           // Awaits ShopData: take it from there.
using TrainingData = KeptData;       // Awaits TrainingData: take it from there.
using EventData = KeptData;          // Awaits EventData: take it from there.
using DailyBonusData = KeptData;     // Awaits DailyBonusData: take it from there.
using ReferralsData = KeptData;      // Awaits ReferralsData: take it from there.
using PuzzleData = KeptData;         // Awaits PuzzleData: take it from there.

}  // namespace game
