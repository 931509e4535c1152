/*
 * Lets one script parameter hold a list of files in a short text form. FileListParameter turns
 * each entry of its data into a File by calling the ReadFileText overload for that type.
 */
#pragma once
#include "game/episode/managers/SoundFile.h"
#include "game/script/command/Parameters.h"

namespace Corvane::EpisodeEngine {

struct AssetFile {
  std::string AssetBundleName, AssetName;
};

struct EffectFile {
  std::string AssetName;
  float Delay = 0;
};

void ReadFileText(const std::string& text, SoundFile& file);   // sheet@cue@delay, or one name for both
void ReadFileText(const std::string& text, AssetFile& file);   // bundle::asset, or one name for both
void ReadFileText(const std::string& text, EffectFile& file);  // asset@delay

// File needs a default constructor and a ReadFileText overload that fills it.
template <class File>
class FileListParameter : public ScriptEngine::AbstractParameter {
public:
  using AbstractParameter::AbstractParameter;

  // The default replaces the whole list and is used only if the parameter has no value; entries
  // are never merged with it.
  std::vector<File> GetValue(std::vector<File> defaultValue = {}) const {
    if (!HasValue()) return defaultValue;
    std::vector<File> files;
    for (const ScriptEngine::ParameterData& data : DataList())
      ReadFileText(ValueOf<std::string>(data), files.emplace_back());
    return files;
  }
};

using SoundFileListParameter = FileListParameter<SoundFile>;
using AssetFileListParameter = FileListParameter<AssetFile>;
using EffectFileListParameter = FileListParameter<EffectFile>;

}  // namespace Corvane::EpisodeEngine
