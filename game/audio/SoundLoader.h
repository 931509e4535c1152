#pragma once
#include <map>

#include "engine/audio/CueSheet.h"
#include "engine/object/OrderedMap.h"
#include "game/audio/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

namespace Corvane::Framework {

// The cue sheets of the sound service. One a frame becomes complete, however many have been read.
class SoundLoader : public CorvaneBehaviour {
public:
  static engine::Ref<SoundLoader> Create(const std::string& name, const engine::Ref<engine::Transform>& parent);

  void OnInitialization() override;
  void OnClose() override;

  // A sheet that is loading or complete is left as it is. With a stream file the samples come from there.
  void LoadCueSheet(const std::string& cueSheetName, const std::string& acbFile, const std::string& awbFilePath = "");
  // From files below the root path, else below the streaming folder. The sheet bears the name of the file.
  void LoadCueSheet(const std::string& filePath);
  void SetRootPath(const std::string& rootPath) { _rootPath = rootPath; }

  // True for good when the sheet cannot be read.
  bool IsLoading(const std::string& cueSheetName) const { return _loadingCueSheets.Contains(cueSheetName); }
  bool IsComplete(const std::string& cueSheetName) const;
  bool HasFailed(const std::string& cueSheetName) const;

  bool IsExistsCue(const std::string& cueName) const { return _cueNames.contains(cueName); }
  // "" for an unknown cue. One that two sheets hold belongs to the first.
  std::string GetCueSheetName(const std::string& cueName) const;
  std::vector<std::string> GetCueNames(const std::string& cueSheetName) const;

  void RemoveCueSheet(const std::string& cueSheetName);
  // All but the resident ones.
  void RemoveAllCueSheet();
  // Nor those that are heard.
  void RemoveAllCueSheetSafe();
  // Once: the sheets that are complete now stay.
  void SetResident();

private:
  struct LoadState {
    engine::Ref<engine::CueSheet> CueSheet;
    bool IsResident = false;
    bool IsComplete() const { return CueSheet && CueSheet->HasData(); }
  };

  bool IsKnown(const std::string& cueSheetName) const;
  void CompleteOne();
  void AddCueNames(const std::string& cueSheetName);
  std::vector<std::string> Removable() const;

  std::map<std::string, LoadState> _cueSheets;
  engine::OrderedMap<std::string, LoadState> _loadingCueSheets;
  std::map<std::string, std::string> _cueNames;
  bool _isSetResident = false;
  std::string _rootPath;
  FIELDS_ON(CorvaneBehaviour)
};

}  // namespace Corvane::Framework
