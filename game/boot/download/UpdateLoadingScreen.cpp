#include "game/boot/download/UpdateLoadingScreen.h"

#include "engine/app/Time.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/boot/download/DownloadGauge.h"
#include "game/core/EasingUtility.h"
#include "game/core/define/Name.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(UpdateLoadingScreen);

void UpdateLoadingScreen::OnInitialization() {
  for (auto [button, add] : {std::pair(_leftButton, -1), std::pair(_rightButton, 1)}) {
    button->Initialization();
    button->Show();
    button->OnEnabledClickAsObservable().Subscribe(*this, [this, add = add] { AddPage(add); });
  }
  Common::Delvo().IsReadyAsObservable().Subscribe(*this, [this] { InitializeLoadingGauge(); });
  _pagerRoot->Initialization();
  for (int page = 0; page < std::ssize(_profiles); page++) {
    engine::Ref<ToggleButton> dot = _pagerDots.emplace_back(AddComponentUi(_pagerDotTemplate, _pagerRoot->Transform()));
    dot->SetToggleGroup(_pagerRoot);
    dot->FreezeInteraction = true;  // it is lit when its page has come
    dot->Show();
    dot->OnEnabledClickAsObservable().Subscribe(*this, [this, page] { SetPage(page); });
  }
  SetContents(_currentPageIndex);
  _alertText->SceneObject()->SetActive(false);
}

void UpdateLoadingScreen::SetContents(int pageIndex) {
  const Profile& profile = _profiles.at(pageIndex);
  const ProfileHolder& parts = _profileHolder;
  _currentPageIndex = pageIndex;
  _pagerRoot->NotifyToggleSelected(_pagerDots[pageIndex]);
  parts.CharacterImage->SetSprite(_charaSprites.at(pageIndex));
  parts.NameText->SetText(profile.Name);
  parts.RomanNameText->SetText(profile.RomanName);
  parts.SchoolText->SetText(profile.School);
  parts.BirthdayText->SetText(profile.Birthday);
  parts.HobbyText->SetText(profile.Hobby);
  parts.LikeText->SetText(profile.Like);
  parts.DislikeText->SetText(profile.Dislike);
  if (pageIndex < std::ssize(_characterBgColors)) _characterBg->SetColor(_characterBgColors[pageIndex]);
}

void UpdateLoadingScreen::AddPage(int add) {
  auto count = static_cast<int>(_pagerDots.size());
  SetPage((_currentPageIndex + add % count + count) % count);
}

void UpdateLoadingScreen::SetPage(int pageIndex) {
  if (!_isChanging) engine::Start(*this, ChangePage(pageIndex));
}

engine::Routine UpdateLoadingScreen::ChangePage(int pageIndex) {
  constexpr float fadeTime = 0.5f;  // seconds, out and in again
  Hold changing = Hold::Flag(*this, _isChanging);
  EasingUtility::EasingFunction ease = EasingUtility::GetEasingFunc(EasingUtility::EasingKind::EaseInCubic);
  float faded = 0;
  auto fade = [&](float seconds) {
    faded = std::clamp(faded + seconds / fadeTime, 0.f, 1.f);
    for (const auto& group : {_leftGroup, _rightGroup}) group->SetAlpha(ease(1, 0, faded));
    return faded;
  };
  while (fade(engine::Time::Delta()) < 1) co_await engine::NextFrame();
  SetContents(pageIndex);
  while (fade(-engine::Time::Delta()) > 0) co_await engine::NextFrame();
}

void UpdateLoadingScreen::InitializeLoadingGauge() {
  _preDownloadCount = Common::Delvo().GetAllPreDownloadCount({Define::Tag::Effect::Battle});
  DownloadGauge::Follow(*_loadingGauge, _loadingValue.AsStream(), _preDownloadCount);
}

void UpdateLoadingScreen::PreDownload() {
  auto show = [this](int finished) {
    _progressText->SetText(DownloadGauge::Percentage(finished, _preDownloadCount));
    _loadingValue.Set(finished);
  };
  Common::Delvo()
      .PreDownloadAssetByTagsGroupWithProgress({Define::Tag::Effect::Battle})
      .Subscribe(*this, show, {}, [this] { SetIsReady(true); });
}
