#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/fwd.h"

class GuideApi;

// One page: a picture, a line of a speaker, or both.
struct UiManager::MessageSet {
  std::string SpeakerName;
  std::string Message;
  std::string FaceAssetName;
  std::string FaceSkinName;
  std::string ImageAssetName;
  int MessageBottom = 0;  // 0: as everywhere
  bool IsSpeakerRight = false;
};

// Plays pages that wait for a tap: the guide of a place at the first visit, guides on demand, skits. A new one ends the
// one that plays. What cannot be loaded, a picture or a whole guide, is left out.
class UiManager::GuideManager {
public:
  explicit GuideManager(UiManager& ui);
  ~GuideManager();

  // One value when the list has arrived.
  engine::Stream<> GetGuideListResponse();
  // The unread guide of exactly that raw code, if any; then marks it read. "" for none. One that has not come is played
  // at the next visit.
  void PlayFirstGuide(const std::string& transitionCode);
  // Also without a guide or before the list has arrived.
  bool IsReadGuide(const std::string& transitionCode);
  void ReadGuide(const std::string& transitionCode);
  // These start at once and speak when it has ended, failed or been replaced by another.
  engine::Stream<> PlayGuide(const std::string& csvAssetName);
  engine::Stream<> PlaySkit(const std::vector<engine::Rec<CorvaneServer::CommonSkitResponse>>& skits);
  engine::Stream<> PlaySingleGuideImage(const std::string& imageAssetName);

  static std::vector<MessageSet> ConvertToMessageSet(const std::vector<engine::Rec<ClientGuideMaster>>& list);
  static std::vector<MessageSet> ConvertToMessageSet(
      const std::vector<engine::Rec<CorvaneServer::CommonSkitResponse>>& list);
  // Ends what plays; a guide is not marked read then, and its stream fails with engine::Abandoned.
  void Stop();

private:
  // False when another has replaced it, or its pages have not come.
  engine::Stream<bool> Play(engine::Rx<bool>& isPlaying, engine::Routine pages);
  static engine::Routine Run(UiManager& ui, engine::Routine pages, engine::ResultSubject<bool> end);
  static engine::Routine PlayMaster(UiManager& ui, std::string csvAssetName);
  static engine::Routine PlayMessageSet(UiManager& ui, std::vector<MessageSet> messageSets);
  static engine::Routine PlayPage(UiManager& ui, MessageSet page);
  static engine::Routine PlayPicture(UiManager& ui, std::string imageAssetName);
  static engine::Routine TypeMessage(UiManager& ui, MessageSet page);
  void LoadPicture(const std::string& imageAssetName);
  bool IsPageReady() const;
  void ClearPage();
  // Gives the screen back to the player.
  void Rest();
  GuideApi& Api();
  engine::Rec<CorvaneServer::GuideResponse> Find(const std::string& transitionCode) const;

  engine::Ref<UiManager> _ui;
  engine::Run _run;
  engine::ResultSubject<bool> _end;    // of what plays
  bool _loadComplete = true;           // of the page's picture
  engine::SubscriptionSlot _disposer;  // a tap that completes the text
  std::unique_ptr<GuideApi> _guideApi;
  engine::Rec<CorvaneServer::GuideGetListResponse> _guideListResponse;
};
