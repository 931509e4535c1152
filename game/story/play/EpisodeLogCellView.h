#pragma once
#include "engine/ui/ListView.h"
#include "game/episode/managers/SoundFile.h"
#include "game/widgets/fwd.h"

struct EpisodeLogCellData {
  std::string SpeakerName;  // none for narration
  std::string Message;
  std::vector<Corvane::EpisodeEngine::SoundFile> VoiceFiles;
  float CellHeight = 0;
  float LineWidth = 0;
  bool IsDirection = false;  // of a block of narration that is still open
};

class EpisodeLogCellView : public engine::ListCell {
public:
  void SetData(const EpisodeLogCellData& data);

  engine::Ref<ToggleButton> VoiceButton;
  engine::SubscriptionSlot ButtonDisposable;

private:
  engine::Ref<engine::TextGraphic> _nameText, _messageText;
  float _messageTop = 0;  // below a name
  FIELDS_ON(ListCell, VoiceButton, _nameText, _messageText, _messageTop)
};
