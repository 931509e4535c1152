#pragma once
#include "engine/math/Color.h"
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

// A page for each profile above the gauge of the download. Ready when the download is complete.
class UpdateLoadingScreen : public ScreenBase {
public:
  struct Profile {
    std::string Name, RomanName, School, Birthday, Hobby, Like, Dislike;
    FIELDS(Name, RomanName, School, Birthday, Hobby, Like, Dislike)
  };
  struct ProfileHolder {
    engine::Ref<engine::Image> CharacterImage;
    engine::Ref<engine::TextGraphic> NameText, RomanNameText, SchoolText, BirthdayText, HobbyText, LikeText,
        DislikeText;
    FIELDS(CharacterImage, NameText, RomanNameText, SchoolText, BirthdayText, HobbyText, LikeText, DislikeText)
  };

  void OnInitialization() override;

  void SetContents(int pageIndex);
  // These two fade, and do nothing while the page is changing. Pages go round.
  void AddPage(int add);
  void SetPage(int pageIndex);
  void InitializeLoadingGauge();
  void PreDownload();

private:
  engine::Routine ChangePage(int pageIndex);

  engine::Ref<SimpleButton> _leftButton, _rightButton;
  engine::Ref<ToggleButton> _pagerDotTemplate;
  engine::Ref<ToggleButtonGroup> _pagerRoot;
  engine::Ref<SimpleGauge> _loadingGauge;
  engine::Ref<engine::CanvasGroup> _leftGroup, _rightGroup;
  engine::Ref<engine::TextGraphic> _alertText, _progressText;
  std::vector<engine::Ref<engine::Sprite>> _charaSprites;  // one for each page, as the profiles
  std::vector<Profile> _profiles;
  engine::Ref<engine::Image> _characterBg;
  std::vector<engine::Color> _characterBgColors;  // a page without one keeps the last
  ProfileHolder _profileHolder;

  bool _isChanging = false;
  int _currentPageIndex = 0;
  std::vector<engine::Ref<ToggleButton>> _pagerDots;
  engine::Rx<int> _loadingValue;
  int _preDownloadCount = 0;
  FIELDS_ON(ScreenBase, _leftButton, _rightButton, _pagerDotTemplate, _pagerRoot, _loadingGauge, _leftGroup,
            _rightGroup, _alertText, _progressText, _charaSprites, _profiles, _characterBg, _characterBgColors,
            _profileHolder)
};
