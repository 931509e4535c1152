#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/quest/QuestPart.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

// The last screen before an event's battle: the deck before the picture of the current stage. Ready when that picture
// and the characters have come. Its parts are those of Prefab/event/unit_screen.
class EventUnitScreen : public QuestPart<ScreenBase> {
public:
  void OnInitialization() override;
  void OnShow() override;

protected:
  engine::Ref<QuestUnitSelectPanel> _unitSelectPanel;

private:
  void LoadBackground(const std::string& assetName);
  void CountReadiness();

  engine::Ref<ImageLoader> _bgImage;  // unseen: the deck's world shows its picture
  bool _isReadyPreLoad = false;       // one of the two has come

  FIELDS_ON(ScreenBase, _unitSelectPanel, _bgImage)
};
