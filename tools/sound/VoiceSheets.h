#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tools/sound/Readings.h"
#include "tools/sound/SheetMaker.h"

namespace content {

// The voices of all lines in stories, at home, in rooms and of cards. Who writes a line does nothing for its voice.
class VoiceSheets {
public:
  struct Line {
    std::string Cue;
    Instrument Speaker{};
    std::string Text;
  };
  // By the name of the sheet.
  using Sheets = std::map<std::string, std::vector<Line>>;

  // In stories messages name the voice of their speaker, "episode--voice--iroha". The script that it returns names one
  // of the story's own sheet, where that voice says the text.
  std::string AddStory(const std::string& name, std::string script);
  // What is said in the game server's tables: the text is the cue on the sheet of its speaker, "voice_iroha".
  void AddWorld(const std::filesystem::path& tables);

  const Sheets& All() const { return _sheets; }

private:
  // Its columns are a speaker and a text, or a character and her line. A table without speakers needs one.
  void AddTable(std::string_view csv, const std::string& onlySpeaker);

  Sheets _sheets;
};

SheetFiles MakeSheet(const std::vector<VoiceSheets::Line>& lines, const Readings& readings);

}  // namespace content
