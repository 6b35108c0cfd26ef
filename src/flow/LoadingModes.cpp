#include "flow/LoadingModes.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "flow/SceneLoader.h"
#include "flow/location/ParkLoader.h"

namespace flow {

static std::string LoadingText(const char* key) {
    return core::Language::Get(key, core::Constants::LOCALIZATION_SHEET_COMMON);
}

std::string BaseLoadingMode::GetProgressText() const {
    return engine::Format("\t{0:P0}", GetProgressValue());
}

std::string DefaultLoadingMode::GetLoadingStartAnimationText() const {
    return LoadingText("LoadingScreen.Loading...");
}
std::string DefaultLoadingMode::GetLoadingEndAnimationText() const {
    return LoadingText("LoadingScreen.Loading");
}
float DefaultLoadingMode::GetProgressValue() const {
    return SceneLoader::GetSceneLoadingProgressValue();
}

std::string ResourcesLoadingMode::GetLoadingStartAnimationText() const {
    return LoadingText("LoadingScreen.ResourcesLoading...");
}
std::string ResourcesLoadingMode::GetLoadingEndAnimationText() const {
    return LoadingText("LoadingScreen.ResourcesLoading");
}
float ResourcesLoadingMode::GetProgressValue() const {
    return SceneLoader::Instance()->GetBundlesLoadingProgressValue();
}

std::string LocationsLoadingMode::GetLoadingStartAnimationText() const {
    return LoadingText("LoadingScreen.LocationsLoading...");
}
std::string LocationsLoadingMode::GetLoadingEndAnimationText() const {
    return LoadingText("LoadingScreen.LocationsLoading");
}
float LocationsLoadingMode::GetProgressValue() const {
    ParkLoader* park = ParkLoader::Instance();
    return park ? park->Locations().GetProgressValue() : 1;
}

}  // namespace flow
