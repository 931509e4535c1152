#include "engine/audio/Sound.h"

#include <fstream>

#include "engine/app/Frame.h"
#include "engine/audio/CueSheet.h"
#include "engine/audio/SheetContent.h"
#include "engine/audio/SilentOutput.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/stream/Sources.h"

namespace engine::Sound {

namespace {

struct Settings {
  std::map<std::string, float> Categories;
  std::map<std::string, float> Variables;
  FIELDS(Categories, Variables)
};

Settings settings;
std::map<std::string, Ref<CueSheet>, std::less<>> sheets;
std::unique_ptr<detail::SoundOutput> output;

void Start(const AppOptions& options) {
  output = std::make_unique<detail::SilentOutput>();
  if (options.Sound != SoundMode::None) Log::Warning("sound output does not exist yet: every sound is silent");
}

void Shutdown() {
  sheets.clear();
  settings = {};
  output.reset();
}

detail::Module module(20, Start, Shutdown);

std::string Locate(const std::string& path) {
  if (path.starts_with('/')) return path;
  return SafePath(Paths::Streaming(), path).value_or("");
}

std::string ReadHeader(const std::string& path) {
  std::string line;
  std::ifstream file(path);
  if (!std::getline(file, line)) throw ParseError("there is no such file");
  return line;
}

float ValueOf(const std::map<std::string, float>& values, const std::string& name, float fallback) {
  auto found = values.find(name);
  return found == values.end() ? fallback : found->second;
}

// `read` gives the header and runs on a worker.
Ref<CueSheet> Add(const std::string& name, std::function<std::string()> read) {
  Ref<CueSheet> sheet = new CueSheet();
  sheet->SetName(name);
  sheets.insert_or_assign(name, sheet);
  RunOnWorker([read] { return std::make_shared<const detail::SheetContent>(ReadCueSheetHeader(read())); })
      .Subscribe(
          App::Owner(), [sheet](const auto& content) { sheet->Finish(content); },
          [sheet, name](std::exception_ptr error) {
            Log::Error("cannot read the cue sheet " + name + ": " + ErrorText(error));
            sheet->Finish(nullptr);
          });
  return sheet;
}

}  // namespace

bool IsInitialized() { return output && output->IsReady(); }

void LoadSettings(const std::string& file) {
  std::optional<std::string> text = ReadText(Locate(file));
  try {
    if (!text) throw ParseError("there is no such file");
    Json::ReadInto(settings, *text);
  } catch (const ParseError& error) {
    Log::Error("cannot read the sound settings " + file + ": " + error.what());
  }
}

Ref<CueSheet> AddSheet(const std::string& name, std::string bytes, const std::string&) {
  bytes.resize(std::min(bytes.find('\n'), bytes.size()));  // the samples are of no use to the silent output
  return Add(name, [bytes = std::move(bytes)] { return bytes; });
}
Ref<CueSheet> AddSheetFile(const std::string& name, const std::string& path, const std::string&) {
  return Add(name, [file = Locate(path)] { return ReadHeader(file); });
}
void RemoveSheet(const std::string& name) { sheets.erase(name); }
Ref<CueSheet> FindSheet(std::string_view name) {
  auto found = sheets.find(name);
  return found == sheets.end() ? Ref<CueSheet>() : found->second;
}

float CategoryVolume(const std::string& name) { return ValueOf(settings.Categories, name, 1); }
void SetCategoryVolume(const std::string& name, float volume) { settings.Categories[name] = volume; }
float GameVariable(const std::string& name) { return ValueOf(settings.Variables, name, 0); }
void SetGameVariable(const std::string& name, float value) { settings.Variables[name] = value; }

}  // namespace engine::Sound

namespace engine::detail {
SoundOutput& Output() { return *Sound::output; }
}  // namespace engine::detail
