/*
 * Gathers what the voices say, from the scripts of stories and from tables, as lists of lines by
 * sheet. For a story the script comes back changed, so that its messages name the cues made for
 * them; a line of a table has its own text as the cue. MakeSheet turns such a list into sound.
 */
#include "tools/sound/VoiceSheets.h"

#include <algorithm>
#include <cctype>
#include <optional>

#include "engine/files/Csv.h"
#include "tools/content/ReadFile.h"
#include "tools/sound/Lines.h"

namespace content {
namespace {

constexpr std::string_view OwnVoice = "episode--voice--", Story = "episode--";
// Not among the downloads that wait for their story: voices are small, so all come with the first start.
constexpr std::string_view StoryVoices = "story--voice--";

bool IsBlank(char sign) { return std::isspace(static_cast<unsigned char>(sign)); }

// From a place to the end of its command, or of the parameter that begins there.
size_t EndOf(std::string_view script, size_t place, bool isParameter) {
  bool isAfterBlank = false;
  for (size_t i = place; i < script.size(); i++) {
    if (script[i] == '\\') {
      i++;
    } else if (script[i] == ']') {
      return i;
    } else if (isParameter && isAfterBlank && std::isalpha(static_cast<unsigned char>(script[i]))) {
      size_t end = i;
      while (end < script.size() && std::isalpha(static_cast<unsigned char>(script[end]))) end++;
      // A word counts as the next parameter if it follows a blank and runs up to a '=': in "Hi
      // there Wait=1]" the text ends before Wait, its last blank included, while "there" stays in
      // it.
      if (end < script.size() && script[end] == '=') return i;
    }
    isAfterBlank = IsBlank(script[i]);
  }
  return script.size();
}

// What is read of a parameter's text: no signs of the script, no markup.
std::string SpokenOf(std::string_view text) {
  std::string spoken;
  for (size_t i = 0; i < text.size(); i++) {
    if (text[i] == '<') {
      // A '<' that nothing closes takes the rest of the text with it.
      i = std::min(text.find('>', i), text.size());
    } else if (text[i] == '\\' && i + 1 < text.size()) {
      spoken += text[++i] == 'n' ? '\n' : text[i];
    } else {
      spoken += text[i];
    }
  }
  return spoken;
}

std::string LowerCase(std::string text) {
  std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::tolower(letter); });
  return text;
}

std::optional<Instrument> VoiceNamed(const std::string& name) {
  const std::optional<Instrument> speaker = InstrumentOf(name);
  return speaker && IsVoice(*speaker) ? speaker : std::nullopt;
}

}  // namespace

std::string VoiceSheets::AddStory(const std::string& name, std::string script) {
  constexpr std::string_view command = "[message ", voice = " Voice=", text = " Text=";
  const std::string sheet = std::string(StoryVoices) + name.substr(name.starts_with(Story) ? Story.size() : 0);
  for (size_t start = 0; (start = script.find(command, start)) != script.npos; start += command.size()) {
    const size_t end = EndOf(script, start, false), named = script.find(voice, start), said = script.find(text, start);
    // The search runs on through the whole script, so what it finds behind the end belongs to a
    // later command.
    if (named >= end || said >= end) continue;
    const size_t nameStart = named + voice.size(), nameEnd = std::min(script.find_first_of(" \n]", nameStart), end);
    const std::string speakerVoice = script.substr(nameStart, nameEnd - nameStart);
    if (!speakerVoice.starts_with(OwnVoice)) continue;
    const std::string speakerName = speakerVoice.substr(OwnVoice.size());
    const std::optional<Instrument> speaker = VoiceNamed(speakerName);
    if (!speaker) continue;  // a cue that somebody chose
    const size_t textStart = said + text.size(), textEnd = EndOf(script, textStart, true);
    std::vector<Line>& lines = _sheets[sheet];
    // Speakers of one sheet share the count: iroha_1, then kaori_2.
    const std::string cue = speakerName + '_' + std::to_string(lines.size() + 1);
    lines.push_back({cue, *speaker, SpokenOf(std::string_view(script).substr(textStart, textEnd - textStart))});
    // After the text was read, as the new name moves all that stands behind it. The start lies
    // before it and stays right, and the other places are found anew for the next command.
    script.replace(nameStart, speakerVoice.size(), sheet + '@' + cue);
  }
  return script;
}

void VoiceSheets::AddWorld(const std::filesystem::path& tables) {
  for (const char* table : {"core/cards.csv", "home/room_lines.csv", "home/talks.csv"}) {
    AddTable(ReadFile(tables / table), "");
  }
  AddTable(ReadFile(tables / "box/lines.csv"), "Hanabi");  // the hostess of the lottery
}

void VoiceSheets::AddTable(std::string_view csv, const std::string& onlySpeaker) {
  const auto rows = engine::ParseCsv(csv);
  if (rows.empty()) return;
  auto columnOf = [&](std::initializer_list<std::string_view> names) {
    // A heading that is missing gives the place after the last column. For rows no longer than the
    // headings, the speaker is then onlySpeaker, and without a text they are skipped.
    return size_t(std::ranges::find_first_of(rows[0], names) - rows[0].begin());
  };
  const size_t speakers = columnOf({"Speaker", "Character"}), texts = columnOf({"Text", "Line"});
  for (size_t i = 1; i < rows.size(); i++) {
    const std::vector<std::string>& row = rows[i];
    const std::string name = LowerCase(speakers < row.size() ? row[speakers] : onlySpeaker);
    const std::optional<Instrument> speaker = VoiceNamed(name);
    if (!speaker || texts >= row.size()) continue;
    std::vector<Line>& lines = _sheets["voice_" + name];
    // The text is also the cue, so a line that a speaker has in several places is made once.
    const bool isKnown = std::ranges::find(lines, row[texts], &Line::Text) != lines.end();
    if (!isKnown) lines.push_back({row[texts], *speaker, row[texts]});
  }
}

SheetFiles MakeSheet(const std::vector<VoiceSheets::Line>& lines, const Readings& readings) {
  std::vector<Cue> cues;
  // Speaks the lines in their order; the overload for cues makes the files from them.
  for (const VoiceSheets::Line& line : lines) cues.push_back({line.Cue, SayLine(line.Speaker, line.Text, readings)});
  return MakeSheet(cues);
}

}  // namespace content
