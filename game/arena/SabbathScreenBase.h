#pragma once
#include "game/arena/SabbathPart.h"

// What the four screens of the arena share: the frame around them, and the wait for their picture.
class SabbathScreenBase : public SabbathPart<ScreenBase> {
public:
  // A subclass calls it first.
  void OnShow() override;
  void OnHide() override { SetIsReady(false); }

protected:
  // Calls back when there is nothing more to wait for: also without a name and after an error, which leave the
  // picture of the layout.
  void LoadBackground(const std::string& assetName, engine::Callback loaded);
  // Puts the picture behind that stage. The screen is ready when it is there and the characters stand.
  void SetStage(DeckWorldController& stage, const std::string& assetName);
  // For a screen of decks: nothing of the last one stays.
  DeckData& ResetDeckData();

private:
  engine::Ref<ImageLoader> _bgImage;
  std::string _title;

  FIELDS_ON(ScreenBase, _bgImage, _title)
};
