#pragma once
#include <string>

// Messages of the game's makers, and notes that the device shows while the game is away.
namespace PushNotificationUtility {

// Also removes what earlier runs have scheduled or shown.
void Initialization();
// Phones ask the player for leave here; a desktop shows notes without being asked.
inline void RegisterForNotifications() {}
void SetLocalPush(const std::string& title, const std::string& text, int seconds);
void CancelAllLocalPush();
void CancelAllDisplayedLocalPush();

}  // namespace PushNotificationUtility
