#pragma once
#include <string>

namespace engine {

class DateTime;

struct NotificationChannel {
  std::string Id;
  std::string Name;
  std::string Description;
  bool IsImportant = false;
};

// Pictures below Resources/notification.
struct NotificationIcons {
  std::string Small;  // white, for the status bar
  std::string Large;
};

// Notes that the device shows while the game is away. A recorder.
namespace Notifications {

void AddChannel(const NotificationChannel& channel);
// On the channel that was added last.
void Schedule(const std::string& title, const std::string& text, const DateTime& time, const NotificationIcons& icons);
// Those that have not been shown yet.
void CancelAll();
void RemoveShown();

}  // namespace Notifications
}  // namespace engine
