#include "game/story/play/EpisodeLogCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(EpisodeLogCellView);

void EpisodeLogCellView::SetData(const EpisodeLogCellData& data) {
  // The rows are measured without the rule that keeps 。and 」 off a line's start: with this much more they hold.
  constexpr float spareWidth = 24;
  constexpr float spareHeight = 26;  // the space about its first and last line reaches into the gap between rows
  auto hasCue = [](const auto& voice) { return !voice.CueName.empty(); };
  auto isLoaded = [](const auto& voice) { return Common::Sound().Loader().IsComplete(voice.CueSheetName); };
  bool hasSpeaker = !data.SpeakerName.empty();
  VoiceButton->Initialization();
  VoiceButton->SetVisible(hasSpeaker && std::ranges::any_of(data.VoiceFiles, hasCue) &&
                          std::ranges::any_of(data.VoiceFiles, isLoaded));
  _nameText->SceneObject()->SetActive(hasSpeaker);
  _nameText->SetText(data.SpeakerName);
  _messageText->SetText(data.Message);
  engine::RectTransform& place = *_messageText->RectTransform();
  place.SetSize({data.LineWidth + spareWidth, data.CellHeight + spareHeight - (hasSpeaker ? _messageTop : 0)});
  place.SetAnchoredPosition({place.AnchoredPosition().x, hasSpeaker ? -_messageTop : 0});
}
