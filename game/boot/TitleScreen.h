/*
 * Declares the main screen of the title and gives other classes access to two of its parts, the
 * tap area and the mask. Their state is shared, so whoever locks one has to see to its release.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/fwd.h"
#include "game/widgets/fwd.h"

class TitleWindow;

// One tap anywhere begins the game.
class TitleScreen : public ScreenBase {
public:
  void OnInitialization() override;

  void ShowServerEnvironment(ServerSwitch& serverSwitch);
  // Only an id of the usual length is shown.
  void SetUserId(const std::string& id);
  // Its interactable flag also tells that the game is starting: the data linkage button ignores
  // taps while it is off.
  engine::Ref<engine::Button> HomeButton() const { return _homeButton; }
  // The window lowers it when the movie plays or has failed; the cache popup raises it for the
  // time of the cleaning.
  engine::Ref<engine::SceneObject> ScreenMask() const;

private:
  void BindButtons();
  void OpenDataLinkage();

  engine::Ref<engine::Image> _titleLogo;
  engine::Ref<engine::Button> _homeButton;
  engine::Ref<engine::Label> _appVersionText;
  engine::Ref<engine::Label> _userIDText;
  engine::Ref<engine::Label> _serverEnvironmentText;
  engine::Ref<SimpleButton> _menuButton, _dataLinkageButton;
  engine::Ref<engine::Image> _screenMask;
  engine::Ref<engine::Sprite> _videoMask_r;
  engine::Ref<engine::Sprite> _videoMask;
  engine::SubscriptionSlot _takeOver;
  FIELDS_ON(ScreenBase, _titleLogo, _homeButton, _appVersionText, _userIDText, _serverEnvironmentText, _menuButton,
            _dataLinkageButton, _screenMask, _videoMask_r, _videoMask)
};
