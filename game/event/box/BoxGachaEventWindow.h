#pragma once
#include "game/event/EventWindowBase.h"

class BoxGachaEventCharacterController;
class BoxGachaEventController;
class BoxGachaEventData;
class BoxGachaEventPopupScreen;
class OutGame3dController;

// Its codes begin with "boxGachaEvent/QUEST". Behind that "/quest", "/boss" and "/itemGacha" name a panel, the first
// two with "/STAGE" that stage's unit screen. "/episode/CHAPTER/EPISODE" reports that one as read, and with "/opening"
// behind it the guide follows.
class BoxGachaEventWindow : public EventWindowBase {
public:
  BoxGachaEventWindow();

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override { OnHide(); }
  void OnNewDay() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void LoadUnitScreen() override;
  std::optional<EventChapter> DropListChapter() override;

  // With the code that reports it as read, and these parameters behind that.
  void PlayUnreadEpisode(const std::string& assetName, const std::string& episodeId, const std::string& tail = "");

  engine::Ref<::BoxGachaEventData> BoxGachaEventData();
  engine::Ref<::BoxGachaEventController> BoxGachaEventController();
  engine::Ref<::BoxGachaEventCharacterController> BoxGachaEventCharacterController();
  engine::Ref<::BoxGachaEventPopupScreen> BoxGachaEventPopupScreen();
  engine::Ref<::OutGame3dController> OutGame3dController();

private:
  ScreenChange ChangeTo(const std::string& name) override;
  void ReportEpisode(const std::vector<std::string>& parts);
  void TakeTop(const engine::Rec<CorvaneServer::BoxGachaEventTopResponse>& top);

  FIELDS_ON(EventWindowBase)
};
