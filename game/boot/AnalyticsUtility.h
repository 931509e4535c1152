#pragma once
#include <memory>
#include <string>

class AnalyticsTrackHelper;

// The one road to the analytics service. No event ever holds up the game.
namespace AnalyticsUtility {

namespace Platform {
inline constexpr const char* Vexa = "Vexa";
inline constexpr const char* Android = "Android";
inline constexpr const char* Ios = "iOS";
}  // namespace Platform

namespace BuildType {
inline constexpr const char* Develop = "Develop";
inline constexpr const char* Release = "Release";
}  // namespace BuildType

void Setup(bool isProduction);
// Null before Setup.
AnalyticsTrackHelper* TrackHelper();

void Track(const std::string& eventName, const std::string& propertiesJson = "");
void TrackPurchase(const std::string& contentId, double value, const std::string& currency,
                   const std::string& properties);
void SetUserId(const std::string& userId);
void SetPlatform(const std::string& platform);
void SetBuildType();
void SetUserProfile(const std::string& key, int value);
void SetUserProfile(const std::string& key, const std::string& value);

void EnablePushNotification();
void SetPushRegistrationId(const std::string& id);
void SetPushDeviceToken(const std::string& token);

}  // namespace AnalyticsUtility
