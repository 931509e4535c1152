#pragma once
#include "engine/stream/Routine.h"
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

  // Asks before it loads anything; ends when all files are there.
  engine::Routine DownloadFile();
  engine::Routine CheckDirectMessage();
  engine::Routine ShowDirectMessageList(DirectMessageList list);
  ApiCall<> ReadDirectMessage(int messageId);
  // These three leave the scene.
  engine::Routine GetNotFinishedBattle();
  engine::Routine RequestContinue(BattleKind battleKind);
  void LoadStartScene();

private:
  using Names = std::vector<std::string>;
  struct MissingFiles {
    Names Bundles;
    Names Resources;
    int64_t Size = 0;  // bytes
  };

  engine::Routine Boot();
  engine::Stream<MissingFiles> FindMissingFiles();
  static void AddTutorialFiles(MissingFiles& files);
  engine::Routine DownloadBehindMovie(MissingFiles files);
  void PlayMovie();
  engine::Routine StartServices();
  engine::Ref<::BootScreen> BootScreen();

  std::string _serviceErrorText;
  QuestSelectApi _questSelectApi;
  SabbathApi _sabbathApi;
  TitleApi _titleApi;
  FIELDS_ON(WindowBase, _serviceErrorText)
};
