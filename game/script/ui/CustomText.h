#pragma once
#include "engine/text/Label.h"

namespace ScriptEngine {

// A label with room between its letters. Each line stays aligned, and lines break as they would without the room.
class CustomText : public engine::Label {
public:
  void SetLetterSpacing(float spacing) { Redraw(_letterSpacing, spacing); }
  // These get no room behind them.
  void SetIgnoreCharacters(const std::string& characters) { Redraw(_ignoreCharacters, characters); }

  float PreferredWidth() const override;
  void BuildMesh(engine::UiMesh& mesh) override;

private:
  struct SpacedLine {
    std::vector<std::pair<int, int>> Characters;  // those with a width, each with the number of gaps before it
    int Gaps = 0;
  };
  std::vector<SpacedLine> SpacedLines() const;
  float RoomBelow() const;

  float _letterSpacing = 0;
  std::string _ignoreCharacters;
  FIELDS_ON(Label, _letterSpacing, _ignoreCharacters)
};

}  // namespace ScriptEngine
