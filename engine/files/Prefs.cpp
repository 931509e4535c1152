/*
 * Keeps the preferences in a map and the whole map in one JSON file. Load fills it at the start; a
 * change sets isChanged and plans a save, which makes the text at once and writes it on a worker.
 * Hiding the app and its end save directly. Each text gets a version, and Write drops one that is
 * older than what the file has.
 */
#include "engine/files/Prefs.h"

#include <map>
#include <mutex>

#include "engine/app/Frame.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Paths.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"

namespace engine::Prefs {

namespace {

constexpr float SaveDelay = 0.5f;

std::map<std::string, JsonValue, std::less<>> values;
bool isChanged = false;
int64_t version = 0;

// Workers write too, and an older state must not replace a newer one.
std::mutex writing;
int64_t writtenVersion = 0;

std::string FilePath() { return Paths::Data() + "/preferences.json"; }

// If version 4 is written first, a late 3 is ignored. A failed write leaves writtenVersion behind,
// which SaveAndForget notices.
void Write(const std::string& path, const std::string& text, int64_t textVersion) {
  std::lock_guard lock(writing);
  if (textVersion > writtenVersion && WritePrivate(path, text)) writtenVersion = textVersion;
}

std::string TakeText() {
  isChanged = false;
  version++;
  return Json::Write(JsonValue::Object({values.begin(), values.end()}));
}

void SaveInBackground() {
  // A direct save may have come before the timer.
  if (!isChanged) return;
  // The text is made here, so the worker does not touch the map.
  detail::OnPoolThread([path = FilePath(), text = TakeText(), now = version] { Write(path, text, now); }, [] {});
}

class SaveWhenHidden : public Component {
  void OnPause(bool isPaused) override {
    if (isPaused) Save();
  }
};

void Change() {
  // The flag is set even while quitting, when SaveAndForget does the writing. Otherwise the first
  // change starts the timer, and those of the next half second share its save.
  if (std::exchange(isChanged, true) || App::IsQuitting()) return;
  Ref<SceneObject> app = App::Owner().SceneObject();
  if (app && !app->Get<SaveWhenHidden>()) app->Add<SaveWhenHidden>();
  detail::After(SaveDelay, Clock::Unscaled, SaveInBackground);
}

// The player's account may be in it. A new file in the place of one that cannot be read would lose it.
void Load(const AppOptions& options) {
  if (options.DataPath.empty()) return;
  std::string path = FilePath();
  std::optional<std::string> text = ReadKept(path);
  if (!text) return;
  try {
    auto stored = Json::Read<JsonValue>(*text);
    if (!stored.IsObject()) throw ParseError("it is no object");
    // Of members with the same name the last one stays, as in JsonValue.
    for (auto& [key, value] : stored.Members()) values.insert_or_assign(key, value);
  } catch (const ParseError& error) {
    throw KeptFileError(path, std::string("is damaged and stays as it is: ") + error.what());
  }
}

void SaveAndForget() {
  if (isChanged || writtenVersion < version) Save();  // a full disk may have room again
  values.clear();
  isChanged = false;
  // Also makes Write drop texts of this run that a worker still holds.
  writtenVersion = version;  // what could not be written is lost, and is no matter of the next run
}

detail::Module prefsModule(detail::Module::Prefs, Load, SaveAndForget);

const JsonValue& Find(std::string_view key) {
  static const JsonValue none;
  auto found = values.find(key);
  return found == values.end() ? none : found->second;
}

void Set(std::string_view key, JsonValue value) {
  // A new key starts as null and counts as a change even when null is set. An equal value for a
  // known key saves nothing; 1 and 1.0 are not equal.
  auto [place, isNew] = values.try_emplace(std::string(key));
  if (!isNew && place->second == value) return;
  place->second = std::move(value);
  Change();
}

}  // namespace

int GetInt(std::string_view key, int fallback) { return Find(key).AsInt(fallback); }
float GetFloat(std::string_view key, float fallback) { return static_cast<float>(Find(key).AsDouble(fallback)); }
std::string GetText(std::string_view key, std::string_view fallback) {
  const JsonValue& value = Find(key);
  return value.IsText() ? value.AsText() : std::string(fallback);
}
void SetInt(std::string_view key, int value) { Set(key, value); }
// Every float fits a double exactly, so GetFloat gives the same one back.
void SetFloat(std::string_view key, float value) { Set(key, static_cast<double>(value)); }
void SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

bool Has(std::string_view key) { return values.contains(key); }
void Delete(std::string_view key) {
  auto found = values.find(key);
  if (found == values.end()) return;
  values.erase(found);
  Change();
}
void DeleteAll() {
  // Deleting from an empty map plans no save.
  if (!std::exchange(values, {}).empty()) Change();
}

void Save() {
  // A statement of its own, because TakeText raises the version that Write is given next.
  std::string text = TakeText();
  Write(FilePath(), text, version);
}

}  // namespace engine::Prefs
