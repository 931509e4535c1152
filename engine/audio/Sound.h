#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Ref.h"

namespace engine {

class CueSheet;

// Sheets of sounds, and values for all sounds of the game. On a machine without a sound device every sound is silent,
// yet runs and ends as if it were heard. Relative paths lie below the streaming folder.
namespace Sound {

bool IsInitialized();
// Volumes of categories and game variables to begin with: {"Categories": {"Music": 0.8}, "Variables": {"Tension": 0}}.
void LoadSettings(const std::string& file);

// A sheet takes the place of an older one of its name. The stream file holds the samples of long sounds.
Ref<CueSheet> AddSheet(const std::string& name, std::string bytes, const std::string& streamPath = "");
Ref<CueSheet> AddSheetFile(const std::string& name, const std::string& path, const std::string& streamPath = "");
// What still plays goes on to its end. Unknown names are fine.
void RemoveSheet(const std::string& name);
// None for an unknown name.
Ref<CueSheet> FindSheet(std::string_view name);

// 1 unless set.
float CategoryVolume(const std::string& name);
void SetCategoryVolume(const std::string& name, float volume);
// 0 unless set.
float GameVariable(const std::string& name);
void SetGameVariable(const std::string& name, float value);

// What SoundMode::Loopback has played since the last call: 44,100 pairs (left, right) a second, from −1 to 1.
std::vector<float> Rendered();

}  // namespace Sound
}  // namespace engine
