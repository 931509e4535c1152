/*
 * Treats the button and its icon as one for setting up and showing, and fills both from one
 * record.
 */
#include "game/home/selection/HomeCharacterSelectionButton.h"

#include "game/home/menu/HomeButton.h"
#include "game/net/records/Common.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(HomeCharacterSelectionButton);

void HomeCharacterSelectionButton::OnInitialization() { InitializationUis({_button, _icon}); }

void HomeCharacterSelectionButton::OnShow() { ShowUis({_button, _icon}); }

void HomeCharacterSelectionButton::SetData(const CorvaneServer::CommonIconButtonResponse& data) {
  // The record may come without the button's part; then the button is left as it was, but the icon
  // is loaded all the same.
  if (data.CommonButtonResponse.Has()) _button->SetData(*data.CommonButtonResponse);
  _icon->LoadSimpleButtonImage(data.IconAssetName);
}
