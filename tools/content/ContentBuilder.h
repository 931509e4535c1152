#pragma once
#include <filesystem>
#include <functional>
#include <mutex>
#include <set>
#include <string>
#include <vector>

#include "tools/content/AssetBuilder.h"
#include "tools/content/Atlas.h"
#include "tools/sound/VoiceSheets.h"

namespace content {

// Makes what the client loads from the folder that people edit. SVG pictures below Resources are drawn at two pixels a
// unit and packed into atlas pages, or stay pictures of their own when they are large; what lies below Assets becomes
// downloads; tunes below Sound are played into cue sheets, lines are spoken, movies are filmed; all other files are
// copied. Only what has changed is made again.
class ContentBuilder {
public:
  // Each of `generated` has the same folders as the source and holds what another tool made.
  ContentBuilder(std::filesystem::path source, std::filesystem::path target,
                 std::vector<std::filesystem::path> generated = {});

  // A line for each file that could not be used; the others are in place.
  std::vector<std::string> Build();

private:
  struct Drawing {
    std::filesystem::path File;
    std::string Text;
    AtlasSprite Sprite;
    bool IsSingle = false;
    std::string Fault;
  };

  void ReadSheet(const std::filesystem::path& file);
  void AddDrawing(const std::filesystem::path& file, const std::string& svg);
  void DrawMissing();
  void MakeAtlas();
  void MakePages(const std::vector<AtlasSprite>& sprites, const std::vector<AtlasPage>& pages);
  void PlaceSingle(const Drawing& drawing);
  void CopyGenerated(const std::filesystem::path& folder);
  std::filesystem::path FindGenerated(const std::string& picture) const;
  void CopyFile(const std::filesystem::path& from, const std::filesystem::path& name);
  void WriteChanged(const std::filesystem::path& name, const std::string& text);
  void MakeSound(const std::filesystem::path& tune);
  void MakeVoices(const std::string& sheet, const std::vector<VoiceSheets::Line>& lines);
  // Asks for the files when there are none yet of that version of the text.
  void AddSound(const std::string& name, const std::string& text, const std::function<SheetFiles()>& make);
  struct DrawnShot {
    std::string Back, Front;
  };
  DrawnShot ReadShot(const std::filesystem::path& folder, std::istream& words) const;
  void MakeMovie(const std::filesystem::path& movie);
  void MakeDownloads();
  void RemoveOld();
  void Report(const std::filesystem::path& file, const std::string& fault);

  std::filesystem::path _source, _target;
  std::vector<std::filesystem::path> _generated;
  std::filesystem::path _cache;  // drawn pictures, each named after a hash of all that decides how it looks
  std::string _sharedParts;      // gradients and shapes that every drawing may use
  std::vector<Drawing> _drawings;
  std::set<std::filesystem::path> _cached;  // sounds and movies
  Readings _readings{""};
  VoiceSheets _voices;
  AssetBuilder _downloads;
  std::set<std::filesystem::path> _made;  // relative to the target
  std::vector<std::string> _faults;
  std::mutex _mutex;  // sounds and movies are made side by side
};

}  // namespace content
