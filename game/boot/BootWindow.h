#pragma once
#include "game/arena/SabbathApi.h"
#include "game/boot/TitleApi.h"
#include "game/core/define/Battle.h"
#include "game/framework/window/WindowBase.h"
#include "game/quest/QuestSelectApi.h"

class BootScreen;

// Leads from the login to the first scene: downloads what is missing, waits for all services, shows messages and offers
// to go on with an unfinished battle. Every step waits for readiness, which tells late subscribers too.
class BootWindow : public WindowBase {
public:
  using BattleKind = Define::Battle::BattleKind;
  using DirectMessageList = std::vector<engine::Rec<CorvaneServer::DirectMessageResponse>>;

  using WindowBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  // Asks before it loads anything. The callback comes when all files are there.
  void DownloadFile(engine::Callback endCallBack);
  // Shows the messages one by one.
  void CheckDirectMessage(engine::Callback onConfirmed);
  void ShowDirectMessageList(DirectMessageList list, engine::Callback onConfirmed);
  void ReadDirectMessage(int messageId, engine::Callback callback);
  void GetNotFinishedBattle();
  void RequestContinue(BattleKind battleKind);
  void LoadStartScene();

private:
  using Names = std::vector<std::string>;

  void PrepareDownload();
  void AskToDownload(const Names& bundles, const Names& resources, int64_t size, engine::Callback endCallBack);
  void Download(const Names& bundles, const Names& resources, engine::Callback endCallBack);
  void FinishDownload(engine::Callback endCallBack);
  void LeaveMovie(engine::Callback endCallBack);
  void StartServices();
  void AwaitServices();
  void WatchServices();
  void Branch();
  void AskToContinue(BattleKind battleKind);
  void Continue(BattleKind battleKind);
  void GiveUp(BattleKind battleKind);
  engine::Ref<::BootScreen> BootScreen();

  std::string _serviceErrorText;
  QuestSelectApi _questSelectApi;
  SabbathApi _sabbathApi;
  TitleApi _titleApi;
  engine::SubscriptionSlot _watch;
  FIELDS_ON(WindowBase, _serviceErrorText)
};
