#include "game/script/ui/CustomText.h"

#include "engine/text/Utf16.h"

namespace ScriptEngine {

REGISTER(CustomText);

std::vector<CustomText::SpacedLine> CustomText::SpacedLines() const {
  const engine::TextLayout& layout = Layout();
  const std::u16string text = engine::ToUtf16(Text()), ignored = engine::ToUtf16(_ignoreCharacters);
  const auto shown = static_cast<int>(layout.Characters.size()) - 1;  // fewer than the text has, if it was cut off
  std::vector<SpacedLine> lines(layout.Lines.size());
  for (size_t i = 0; i < lines.size(); i++) {
    int end = i + 1 < lines.size() ? layout.Lines[i + 1].First : shown;
    int gaps = 0;
    for (int c = layout.Lines[i].First; c < end; c++) {
      if (layout.Characters[c].Advance == 0) continue;
      lines[i].Characters.emplace_back(c, gaps);
      lines[i].Gaps = gaps;
      if (ignored.find(text[c]) == ignored.npos) gaps++;
    }
  }
  return lines;
}

float CustomText::PreferredWidth() const {
  int mostGaps = 0;
  for (const SpacedLine& line : SpacedLines()) mostGaps = std::max(mostGaps, line.Gaps);
  return Label::PreferredWidth() + _letterSpacing * mostGaps;
}

// Letters stand in the middle of their line; at the lower edge the room below the last one does not count.
float CustomText::RoomBelow() const {
  const engine::TextLayout& layout = Layout();
  bool isLower = engine::PivotOf(Align()).y == 0;
  return isLower && !layout.Lines.empty() ? (layout.Lines.back().Height - layout.FontLineHeight) / 2 : 0;
}

void CustomText::BuildMesh(engine::UiMesh& mesh) {
  constexpr size_t verticesOfCharacter = 6;
  Label::BuildMesh(mesh);
  const float drop = std::floor(RoomBelow());
  for (const SpacedLine& line : SpacedLines()) {
    for (auto [character, gaps] : line.Characters) {
      // By whole units, and the letter as a whole: its picture is made for its size.
      float shift = std::floor((gaps - engine::PivotOf(Align()).x * line.Gaps) * _letterSpacing);
      size_t first = character * verticesOfCharacter, end = std::min(first + verticesOfCharacter, mesh.Vertices.size());
      for (size_t i = first; i < end; i++) mesh.Vertices[i].Position += engine::Vec2{shift, -drop};
    }
  }
}

}  // namespace ScriptEngine
