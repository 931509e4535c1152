/*
 * Keeps the rows of the backlog, works out their heights and feeds them to the list view. SetData
 * measures and appends a row, OnShow makes the list read them all, and GetCellView fills a cell
 * for a row on demand. A click on a cell's voice button starts a replay, of which there is one at
 * a time; Dispose ends it.
 */
#include "game/story/play/EpisodeLogPopupScroller.h"

#include "engine/text/Font.h"
#include "engine/text/Pattern.h"
#include "game/audio/SoundGroup.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/script/Signs.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(EpisodeLogPopupScroller);

void EpisodeLogPopupScroller::OnInitialization() { _myScroller->SetDelegate(*this); }

void EpisodeLogPopupScroller::OnShow() {
  // SetData leaves the view alone, so rows added since the last time appear only through this.
  _myScroller->ReloadData();
  _myScroller->JumpToBottom(engine::ListTween::EaseOutExpo, 0);
}

void EpisodeLogPopupScroller::SetData(EpisodeLogCellData row) {
  constexpr float messageWidth = 556, directionWidth = 740, closerInBlock = 10;
  constexpr const char* colorTag = "<color=[^>]*>|</color>";
  row.LineWidth = row.IsDirection ? directionWidth : messageWidth;
  // Colour tags take no room on screen and must not count towards the width.
  int lines = GetTextLineNum(engine::RegexReplace(row.Message, colorTag, ""), row.LineWidth);
  // The space lies between lines, so there is one less than lines. Two lines under a name: 45 + 2
  // * 20 + 0.8 * 20 * 1 = 101; one line of narration: 20.
  row.CellHeight = (row.SpeakerName.empty() ? 0 : NameHeight) + lines * FontSize + LineSpace * FontSize * (lines - 1);
  // Only a row that is followed within its open block moves closer: a single line of narration
  // shrinks from 20 to 10 when the next row comes.
  if (!_episodeLogCellDataList.empty() && _episodeLogCellDataList.back().IsDirection)
    _episodeLogCellDataList.back().CellHeight -= closerInBlock;
  _episodeLogCellDataList.push_back(std::move(row));
}

void EpisodeLogPopupScroller::DirectionEnd() {
  // Clearing the mark keeps the next row at full distance. The width was stored with the row and
  // stays.
  if (!_episodeLogCellDataList.empty()) _episodeLogCellDataList.back().IsDirection = false;
}

int EpisodeLogPopupScroller::GetTextLineNum(const std::string& text, float maxWidth) const {
  const engine::Font& font = _font ? *_font : *engine::Font::Default();
  int lines = 1;
  float width = 0;
  for (char32_t sign : ScriptEngine::Signs::Decode(text)) {
    float advance = sign == '\n' ? 0 : font.Advance(sign, FontSize);
    width += advance;
    // A sign that reaches maxWidth opens the next line and is its first width. With signs 20 wide
    // and a limit of 556, 27 fit (540) and the 28th (560) wraps. A "\n" opens a line of width 0,
    // and empty text counts as one line.
    if (sign != '\n' && width < maxWidth) continue;
    lines++;
    width = advance;
  }
  return lines;
}

engine::Ref<engine::ListCell> EpisodeLogPopupScroller::GetCellView(engine::ListView& list, int dataIndex, int) {
  auto view = engine::As<EpisodeLogCellView>(list.TakeCell(_cellTemplate));
  view->SetData(_episodeLogCellDataList[dataIndex]);
  view->VoiceButton->SetState(ToggleButton::ToggleButtonState::Default);  // it may have shown the row that plays
  view->ButtonDisposable.Subscribe(view->VoiceButton->OnClickAsObservable(), *view,
                                   [this, view, dataIndex] { Replay(*view, dataIndex); });
  return view;
}

void EpisodeLogPopupScroller::Replay(EpisodeLogCellView& view, int dataIndex) {
  // Ends the replay before, and must come before _activeCell is set, as it clears that field.
  Dispose();
  _activeCell = view;
  for (const auto& voice : _episodeLogCellDataList[dataIndex].VoiceFiles) {
    _voiceDisposables.Add(engine::Timer(voice.Delay).Subscribe(*this, [this, voice] {
      if (auto player = Common::Sound().PlayLoadedVoice(voice.CueSheetName, voice.CueName))
        _voicePlayers.push_back(player);
    }));
  }
  _voiceDisposables.Add(engine::EveryFrame().Subscribe(*this, [this] {
    auto isPlaying = [](const auto& player) { return player && player->IsPlaying(); };
    // Until the first delay has passed there are no players, and an empty list must not end the
    // replay.
    if (!_voicePlayers.empty() && std::ranges::none_of(_voicePlayers, isPlaying)) Dispose();
  }));
}

void EpisodeLogPopupScroller::Dispose() {
  // The field is emptied as the cell is taken, so a second call finds no cell to reset.
  if (auto cell = std::exchange(_activeCell, {})) cell->VoiceButton->SetState(ToggleButton::ToggleButtonState::Default);
  Common::Sound().Voice().StopAll();
  _voiceDisposables.Clear();
  _voicePlayers.clear();
}
