/*
 * Writes each notification call as a line under "notifications", with nothing masked. No schedule
 * is kept, so CancelAll adds a line and leaves the earlier ones in place.
 */
#include "engine/services/Notifications.h"

#include "engine/files/DateTime.h"
#include "engine/services/Recorder.h"

namespace engine::Notifications {

namespace {

void Record(std::string_view call, std::initializer_list<detail::Argument> arguments = {}) {
  detail::Record("notifications", call, arguments);
}

}  // namespace

void AddChannel(const NotificationChannel& channel) {
  Record("AddChannel",
         {channel.Id, channel.Name, channel.Description, std::string(channel.IsImportant ? "important" : "ordinary")});
}
void Schedule(const std::string& title, const std::string& text, const DateTime& time, const NotificationIcons& icons) {
  // The time is written in a fixed form, such as 2030-01-02 03:04:05, so that tests can compare it
  // as text.
  Record("Schedule", {title, text, time.Format("yyyy-MM-dd HH:mm:ss"), icons.Small, icons.Large});
}
void CancelAll() { Record("CancelAll"); }
void RemoveShown() { Record("RemoveShown"); }

}  // namespace engine::Notifications
