/*
 * Hands cue sheets to the sound engine and tracks them by name. LoadCueSheet() puts a sheet among
 * the loading ones; CompleteOne(), run every frame, moves at most one that has its data to the
 * complete ones and enters its cues in the index that GetCueSheetName() reads. Until then the cues
 * of a sheet are unknown here, even if its data has arrived.
 */
#include "game/audio/SoundLoader.h"

#include <algorithm>
#include <filesystem>

#include "engine/audio/Sound.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"
#include "game/audio/SoundGroup.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"

namespace Corvane::Framework {

REGISTER(SoundLoader);

engine::Ref<SoundLoader> SoundLoader::Create(const std::string& name, const engine::Ref<engine::Transform>& parent) {
  return engine::SceneObject::New(name, parent)->Add<SoundLoader>();
}

void SoundLoader::OnInitialization() {
  engine::EveryFrame().Subscribe(*this, [this] { CompleteOne(); });
}

void SoundLoader::OnClose() {
  _loadingCueSheets.Clear();
  RemoveAllCueSheet();
  _cueNames.clear();
  _cueSheets.clear();
}

bool SoundLoader::IsKnown(const std::string& cueSheetName) const {
  return IsLoading(cueSheetName) || IsComplete(cueSheetName);
}

void SoundLoader::LoadCueSheet(const std::string& cueSheetName, const std::string& acbFile,
                               const std::string& awbFilePath) {
  if (IsKnown(cueSheetName)) return;
  _loadingCueSheets[cueSheetName] = {engine::Sound::AddSheet(cueSheetName, acbFile, awbFilePath)};
}

void SoundLoader::LoadCueSheet(const std::string& filePath) {
  // `voice/hero` gives the sheet `hero`, read from `hero.acb` in the folder `voice`; without a
  // `hero.awb` beside it the sheet is added with no stream file.
  std::string name = std::filesystem::path(filePath).stem();
  std::string root = _rootPath.empty() ? engine::Paths::Streaming() : _rootPath;
  auto acb = engine::SafePath(root, filePath + ".acb"), awb = engine::SafePath(root, filePath + ".awb");
  if (name.empty() || !acb || !awb || IsKnown(name)) return;
  std::string stream = engine::FileExists(*awb) ? *awb : "";
  _loadingCueSheets[name] = {engine::Sound::AddSheetFile(name, *acb, stream)};
}

void SoundLoader::CompleteOne() {
  // A sheet that failed is not found here and stays among the loading ones, so IsKnown() turns
  // away another attempt until RemoveCueSheet() takes it out.
  auto found = std::find_if(_loadingCueSheets.begin(), _loadingCueSheets.end(),
                            [](const auto& entry) { return entry.second.IsComplete(); });
  if (found == _loadingCueSheets.end()) return;
  // Copied, since Remove() ends the loading entry that `found` points to. The cue names come last
  // because GetCueNames() answers only for sheets in _cueSheets.
  std::string name = found->first;
  _cueSheets.insert(*found);
  _loadingCueSheets.Remove(name);
  AddCueNames(name);
}

void SoundLoader::AddCueNames(const std::string& cueSheetName) {
  for (const std::string& cue : GetCueNames(cueSheetName)) _cueNames.emplace(cue, cueSheetName);
}

bool SoundLoader::IsComplete(const std::string& cueSheetName) const {
  auto found = _cueSheets.find(cueSheetName);
  return found != _cueSheets.end() && found->second.IsComplete();
}

bool SoundLoader::HasFailed(const std::string& cueSheetName) const {
  const LoadState* state = _loadingCueSheets.Find(cueSheetName);
  // Reading has ended without data. A sheet that is complete or was never asked for has no state
  // here and counts as not failed.
  return state && !state->CueSheet->IsLoading() && !state->IsComplete();
}

std::string SoundLoader::GetCueSheetName(const std::string& cueName) const {
  auto found = _cueNames.find(cueName);
  return found == _cueNames.end() ? "" : found->second;
}

std::vector<std::string> SoundLoader::GetCueNames(const std::string& cueSheetName) const {
  if (!IsComplete(cueSheetName)) return {};
  return _cueSheets.at(cueSheetName).CueSheet->Cues();
}

void SoundLoader::RemoveCueSheet(const std::string& cueSheetName) {
  // Takes resident sheets too; only the callers that go through Removable() spare them.
  std::erase_if(_cueNames, [&](const auto& entry) { return entry.second == cueSheetName; });
  _cueSheets.erase(cueSheetName);
  _loadingCueSheets.Remove(cueSheetName);
  engine::Sound::RemoveSheet(cueSheetName);
}

std::vector<std::string> SoundLoader::Removable() const {
  // The names are gathered first, as RemoveCueSheet() erases from the map that would be looped
  // over.
  std::vector<std::string> names;
  for (auto& [name, state] : _cueSheets) {
    if (!state.IsResident) names.push_back(name);
  }
  return names;
}

void SoundLoader::RemoveAllCueSheet() {
  for (const std::string& name : Removable()) RemoveCueSheet(name);
}

void SoundLoader::RemoveAllCueSheetSafe() {
  SoundManager& sound = Common::Sound();
  for (const std::string& name : Removable()) {
    bool isHeard = sound.Se().IsPlayingCueSheet(name) || sound.Voice().IsPlayingCueSheet(name) ||
                   sound.Bgm().IsPlayingCueSheet(name);
    if (!isHeard) RemoveCueSheet(name);
  }
}

void SoundLoader::SetResident() {
  // A second call changes nothing, so sheets completed after the first stay removable.
  if (std::exchange(_isSetResident, true)) return;
  for (auto& [name, state] : _cueSheets) state.IsResident = true;
}

}  // namespace Corvane::Framework
