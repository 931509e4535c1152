#pragma once
#include <string>

// Tells the service that measures where installs come from of three milestones, the two of the first download once an
// installation.
namespace AttributionUtility {

void Setup(bool isProduction);
void TrackEvent(const std::string& eventToken);
void RegisterUser();
void FirstAssetsDownloadHalf();
void FirstAssetsDownloadComplete();

}  // namespace AttributionUtility
