/*
 * Shows one icon with marks for being picked and being in use, and reports taps by index.
 */
#include "game/team/icon/IconColumnCell.h"

#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(IconColumnCell);

void IconColumnCell::OnInitialization() {
  InitializationUis({_iconImage, _button});
  _iconImage->SetAnimation(false).SetIsFadeIn(false);
  _button->Show();
}

void IconColumnCell::SetData(int index, const std::string& assetName, bool isInUse) {
  _index = index;
  _iconImage->Load(assetName);
  _settingRoot->SetActive(isInUse);
}

// Indices start at 0, so a pick of -1 clears the mark.
void IconColumnCell::ShowPick(int pickedIndex) { _selectedRoot->SetActive(pickedIndex == _index); }

engine::Stream<int> IconColumnCell::OnTapAsObservable() const {
  // Read at the tap, since a reused slot changes its index after the subscription.
  return _button->OnEnabledClickAsObservable().Select([this] { return _index; });
}
