/*
 * Runs the tower event's top screen: it requests the top, and SetData shows the answer or starts
 * an episode that is due. The floor list waits until the images and the background have been
 * counted, because its cells draw with the loaded sprites. A change of difficulty goes to the
 * server first, and the controller then fetches a fresh top.
 */
#include "game/event/tower/TowerEventScreen.h"

#include "engine/render/Camera.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Event.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/event/tower/TowerEventController.h"
#include "game/event/tower/TowerEventData.h"
#include "game/event/tower/TowerEventQuestListScrollerPanel.h"
#include "game/event/tower/TowerEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Episodes.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TowerEventScreen);

void TowerEventScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_questScrollerPanel, _difficultyDropDown, _firstRewardButton, _captureInfoButton, _bannerImage,
              _specialScheduleImage, _towerTopImage, _towerBodyImage});
  // The two tower images are here to load the sprites that the cells draw, not to be seen; the
  // drop-down appears once ShowDifficulty knows its options.
  HideUis({_towerTopImage, _towerBodyImage, _difficultyDropDown});
  engine::Ref<TowerEventController> controller = Window().TowerEventController();
  _firstRewardButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this, controller] { controller->GetFirstRewardList().Holding(Hold::Button(_firstRewardButton)); });
  _captureInfoButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this, controller] { controller->GetCaptureInfo().Holding(Hold::Button(_captureInfoButton)); });
  _difficultyDropDown->SetStartValue(1).OnValueChangedAsObservable().Subscribe(*this, [this, controller] {
    // The drop-down already shows the player's choice, so after a failed change it is redrawn from
    // the last stored answer.
    auto takeBack = [this] { ShowDifficulty(*Window().TowerEventData()->TopResponse.Value()); };
    controller->ChangeDifficulty(CorvaneServer::QuestDifficultyKind(_difficultyDropDown->Value()))
        .OnFailed(*this, takeBack);
  });
  // After a failure the player has read why, and can go back.
  controller->GetTowerEventTop().OnFailed(*this, [this] { SetIsReady(true); });
}

void TowerEventScreen::OnShow() {
  EventWindowBase::ShowEdge(Define::WindowTitle::TowerEvent, Define::GuidePass::TowerEvent);
}

void TowerEventScreen::OnClose() {
  engine::Destroy(_towerBgAsset);
  // The cameras are put back only if CreateBackground had switched them; a screen that went
  // straight to an episode hasn't done so.
  if (!_isBgLoaded) return;
  Common::Camera().ShowCamera(Define::Name::Camera::UI);
  Common::MainCanvas().SetUiCamera(Common::Camera().GetCamera(Define::Name::Camera::UI));
}

void TowerEventScreen::SetData(const engine::Rec<CorvaneServer::TowerTopResponse>& top) {
  auto playIfDue = [&](bool isDue, const CorvaneServer::EpisodeEpisodeResponse& episode, const char* role) {
    if (!isDue || episode.EpisodeAssetName.empty()) return false;
    Window().PlayEpisode(episode.EpisodeAssetName, {"episode", top->EpisodeChapterId, episode.EpisodeId, role});
    return true;
  };
  // A due episode ends the filling here, the opening before the ending. One without an asset isn't
  // played, and the screen is filled as usual.
  if (playIfDue(top->IsFirstTime, *top->OpeningEpisode, "opening")) return;
  if (playIfDue(top->IsFirstTimeFinish, *top->EndingEpisode, "ending")) return;

  // The list is filled when the screen is ready, since its cells take TowerTopSprite and
  // TowerBodySprite from the data. The lambda holds its own top, as it may run after SetData has
  // returned.
  _filling.Subscribe(IsReadyAsObservable(), *this, [this, top] {
    _questScrollerPanel->Show();
    _questScrollerPanel->SetStageList(top->StageList);
  });
  LoadImages(*top);
  ShowDifficulty(*top);
  ShowTexts(*top);
  CreateBackground();
}

void TowerEventScreen::LoadImages(const CorvaneServer::TowerTopResponse& top) {
  auto load = [this](const engine::Ref<ImageLoader>& loader, const std::string& name,
                     engine::Ref<engine::Sprite> TowerEventData::*kept) {
    auto keep = [=, this] {
      if (kept) (*Window().TowerEventData()).*kept = loader->Image()->Sprite();
      CountLoadedAsset();
    };
    // An empty name counts as loaded at once, so an event without a banner can still become ready.
    // The banner's sprite isn't needed elsewhere, hence its null kept.
    name.empty() ? keep() : loader->Load(name, {*this, keep});
  };
  _loadedAssetCount = 0;
  load(_bannerImage, top.TopGraphicAssetName, nullptr);
  load(_towerTopImage, Define::TowerEvent::AssetName::TowerTop, &TowerEventData::TowerTopSprite);
  load(_towerBodyImage, Define::TowerEvent::AssetName::TowerBody, &TowerEventData::TowerBodySprite);
  _specialScheduleImage->SetVisible(!top.SpecialScheduleIconAssetName.empty());
  _specialScheduleImage->Load(top.SpecialScheduleIconAssetName);
}

void TowerEventScreen::CreateBackground() {
  // Runs once per screen; a later answer, as after a change of difficulty, keeps the background
  // and the camera.
  if (std::exchange(_isBgLoaded, true)) return;
  constexpr const char* name = Define::TowerEvent::AssetName::TowerBgAsset;
  auto place = [this](const engine::Ref<engine::SceneObject>& source) {
    // A background that isn't found is still counted, or the screen would go on waiting for it.
    if (source) _towerBgAsset = engine::Clone(source);
    CountLoadedAsset();
  };
  Common::Delvo().FindAsset<engine::SceneObject>(name).Subscribe(*this, place);
  Common::Camera().ShowCamera(Define::Name::Camera::TowerBgUi);
  Common::MainCanvas().SetUiCamera(Common::Camera().GetCamera(Define::Name::Camera::TowerBgUi));
}

void TowerEventScreen::CountLoadedAsset() {
  // The first filling counts four times, for three images and the background; the special schedule
  // image isn't counted.
  if (++_loadedAssetCount == LoadAssetCompleteCount) SetIsReady(true);
}

void TowerEventScreen::ShowDifficulty(const CorvaneServer::TowerTopResponse& top) {
  using enum CorvaneServer::QuestDifficultyKind;
  bool hasHard = std::ranges::count(top.SelectableDifficultyKindList, Hard) > 0;
  _difficultyDropDown->UpdateOptionList(
      {{std::string("難易度 : ") + Define::DisplayName(Normal), _dropDownArrow},
       {std::string("難易度 : ") + Define::DisplayName(Hard), _dropDownArrow, hasHard}});
  _difficultyDropDown->UpdateOriginValue(top.CurrentDifficultyKind == Hard ? 1 : 0);
  _difficultyDropDown->Show();
}

void TowerEventScreen::ShowTexts(const CorvaneServer::TowerTopResponse& top) {
  // A current floor past the highest means the tower is cleared: of 100 floors, 101 shows CLEAR
  // and 100 shows 100.
  bool isCleared = top.MaxFloorNumber < top.CurrentFloorNumber;
  _resetTimeText->SetText(top.LeftDateTime);
  _resetTimeUnitText->SetText(top.LeftDateTimeUnit);
  _currentFloorText->SetText(isCleared ? "CLEAR" : std::to_string(top.CurrentFloorNumber));
  _floorTextInfo->SetActive(!isCleared);
}
