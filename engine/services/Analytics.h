#pragma once
#include <string>

// What players do, for those who make the game better. A recorder.
namespace engine::Analytics {

void Start(const std::string& token);
// The properties are a JSON object or "".
void Track(const std::string& name, const std::string& properties = "");
void Purchase(const std::string& contentId, double value, const std::string& currency,
              const std::string& properties = "");
void SetUserId(const std::string& id);
void SetProfile(const std::string& key, int value);
void SetProfile(const std::string& key, const std::string& value);

}  // namespace engine::Analytics
