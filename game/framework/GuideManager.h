#pragma once
#include "game/framework/UiManager.h"
#include "game/net/records/fwd.h"

class GuideApi;

// One page: a picture, a line of a speaker, or both.
struct UiManager::MessageSet {
  std::string SpeakerName;
  std::string Message;
  std::string FaceAssetName;
  std::string FaceSkinName;
  std::string ImageAssetName;
};

// Plays pages that wait for a tap: the guide of a place at the first visit, guides on demand, skits.
class UiManager::GuideManager {
public:
  explicit GuideManager(UiManager& ui);
  ~GuideManager();

  // One value when the list has arrived.
  engine::Stream<> GetGuideListResponse();
  // The unread guide of exactly that raw code, if any; then marks it read. "" for none.
  void PlayFirstGuide(const std::string& transitionCode);
  // Also without a guide or before the list has arrived.
  bool IsReadGuide(const std::string& transitionCode);
  void ReadGuide(const std::string& transitionCode);
  // These two start at once and speak when it has ended or failed.
  engine::Stream<> PlayGuide(const std::string& csvAssetName);
  engine::Stream<> PlaySkit(const std::vector<engine::Rec<CorvaneServer::CommonSkitResponse>>& skits);

  static std::vector<MessageSet> ConvertToMessageSet(const std::vector<engine::Rec<ClientGuideMaster>>& list);
  static std::vector<MessageSet> ConvertToMessageSet(
      const std::vector<engine::Rec<CorvaneServer::CommonSkitResponse>>& list);
  // Ends what plays; a guide is not marked read then.
  void Stop();

private:
  friend class UiManager;

  engine::Ref<UiManager> _ui;
  bool _loadComplete = true;  // of the page's picture
  bool _click = false;
  engine::SubscriptionSlot _disposer;
  std::unique_ptr<GuideApi> _guideApi;
  engine::Rec<CorvaneServer::GuideGetListResponse> _guideListResponse;
  engine::Rec<CorvaneServer::GuideResponse> _activeGuide;
};
