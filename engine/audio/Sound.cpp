/*
 * Keeps the sheets by name, the category volumes and game variables, and the output that plays the
 * sounds. The output exists from Start to Shutdown; adding a sheet and Output() use it without a
 * test. Add puts an unfinished sheet in the map at once and returns it; a worker reads and decodes
 * the content, and the subscriber hands it to the sheet or, after an error, finishes the sheet
 * with none. Decoded contents go through LatestContents, which the workers share and which
 * therefore has a lock.
 */
#include "engine/audio/Sound.h"

#include <algorithm>
#include <fstream>
#include <list>
#include <mutex>

#include "engine/app/Frame.h"
#include "engine/audio/CueSheet.h"
#include "engine/audio/Mixer.h"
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
  if (options.Sound != SoundMode::None) output = detail::Mixer::Open(options.Sound == SoundMode::Loopback);
  // Open may give nothing, and then the game runs on with silent sounds, so that output is set
  // after Start.
  if (!output) output = std::make_unique<detail::SilentOutput>();
}

void Shutdown() {
  // The sheets go before the output, as their clips can hold buffers of the sound device.
  sheets.clear();
  settings = {};
  output.reset();
}

detail::Module soundModule(detail::Module::Sound, Start, Shutdown);
detail::FrameStep play(detail::Moment::Input, [] { output->Update(Time::UnscaledDelta()); });

std::string Locate(const std::string& path) {
  if (path.starts_with('/')) return path;
  return SafePath(Paths::Streaming(), path).value_or("");
}

// With the samples only when they are heard.
std::string ReadSheet(const std::string& path, bool isWhole) {
  std::ifstream file(path, std::ios::binary);
  std::string text;
  // An empty file fails here as well as a missing one.
  if (!std::getline(file, text)) throw ParseError("there is no such file");
  // getline took the line break away; it comes back, because the samples are found behind the
  // first one.
  if (isWhole) text.append(1, '\n').append(std::istreambuf_iterator<char>(file), {});
  return text;
}

using Content = std::shared_ptr<const detail::SheetContent>;

// Effects and cries are often loaded for each time that they are heard. The latest ones are kept as they were decoded.
class LatestContents {
public:
  // Compares the whole bytes, so a file that has changed under the same name is decoded anew. The
  // lock is not held while decoding: workers do not wait for each other, and two that read the
  // same bytes at once may both add an entry.
  Content Read(const std::string& file) {
    if (Content known = Find(file)) return known;
    auto content = std::make_shared<const detail::SheetContent>(ReadCueSheetHeader(file),
                                                                std::string_view(file).substr(file.find('\n') + 1));
    if (file.size() > Largest) return content;
    std::lock_guard lock(_mutex);
    _contents.emplace_front(file, content);
    return content;
  }
  // Not on a worker: the buffers of the sound device go with them.
  void ForgetOldest() {
    std::lock_guard lock(_mutex);
    while (_contents.size() > Most) _contents.pop_back();
  }
  void Clear() {
    std::lock_guard lock(_mutex);
    _contents.clear();
  }

private:
  static constexpr size_t Most = 32, Largest = 1 << 18;  // bytes: no music

  Content Find(const std::string& file) {
    std::lock_guard lock(_mutex);
    auto found = std::ranges::find(_contents, file, &std::pair<std::string, Content>::first);
    if (found == _contents.end()) return {};
    // Moves the entry to the front, so that ForgetOldest drops from the back what has gone unused
    // longest; found stays valid after a splice.
    _contents.splice(_contents.begin(), _contents, found);
    return found->second;
  }

  std::mutex _mutex;  // sheets are read on workers
  std::list<std::pair<std::string, Content>> _contents;
};

LatestContents latestContents;
const App::OnShutdown resetContents([] { latestContents.Clear(); });

Content ReadContent(const std::string& file, const std::string& streamPath, bool isHeard) {
  if (!isHeard) return std::make_shared<detail::SheetContent>(ReadCueSheetHeader(file), "");
  if (streamPath.empty()) return latestContents.Read(file);
  // The samples come from the stream file, so the key is the header line with those bytes behind
  // it. When ReadBytes gives nothing, the samples are empty.
  return latestContents.Read(file.substr(0, file.find('\n')) + '\n' + ReadBytes(streamPath).value_or(""));
}

float ValueOf(const std::map<std::string, float>& values, const std::string& name, float fallback) {
  auto found = values.find(name);
  return found == values.end() ? fallback : found->second;
}

// `read` gives the file and runs on a worker.
Ref<CueSheet> Add(const std::string& name, const std::string& streamPath, std::function<std::string()> read) {
  Ref<CueSheet> sheet = new CueSheet();
  sheet->SetName(name);
  // Replaces an older sheet before the new one is read, so FindSheet gives the new one, still
  // loading, from now on.
  sheets.insert_or_assign(name, sheet);
  std::string stream = streamPath.empty() ? "" : Locate(streamPath);
  // The output is asked here and not on the worker, which thus needs no access to it.
  RunOnWorker([=, isHeard = output->NeedsSamples()] { return ReadContent(read(), stream, isHeard); })
      .Subscribe(
          App::Owner(),
          [sheet](const auto& content) {
            sheet->Finish(content);
            latestContents.ForgetOldest();
          },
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
    // Thrown before ReadInto, so a missing file leaves the settings as they were.
    if (!text) throw ParseError("there is no such file");
    Json::ReadInto(settings, *text);
  } catch (const ParseError& error) {
    Log::Error("cannot read the sound settings " + file + ": " + error.what());
  }
}

Ref<CueSheet> AddSheet(const std::string& name, std::string bytes, const std::string& streamPath) {
  return Add(name, streamPath, [bytes = std::move(bytes)] { return bytes; });
}
Ref<CueSheet> AddSheetFile(const std::string& name, const std::string& path, const std::string& streamPath) {
  return Add(name, streamPath, [file = Locate(path), isWhole = output->NeedsSamples() && streamPath.empty()] {
    return ReadSheet(file, isWhole);
  });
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

std::vector<float> Rendered() {
  // Rendered sound comes only from a Mixer; with the silent output the result is empty.
  auto* mixer = dynamic_cast<detail::Mixer*>(output.get());
  return mixer ? mixer->TakeRendered() : std::vector<float>();
}

}  // namespace engine::Sound

namespace engine::detail {
SoundOutput& Output() { return *Sound::output; }
}  // namespace engine::detail
