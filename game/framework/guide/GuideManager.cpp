/*
 * Plays pages as nested routines on the UI manager, one run at a time. The public calls choose the
 * pages and pass them to Play, which replaces the current run and starts Run; Run awaits the
 * pages, gives the screen back and then reports whether they were seen. A page starts its picture
 * and face, waits until both are ready, types its text and waits for a tap. The runs share one
 * end, one picture flag and one tap slot, so these are cleared before a new run starts.
 */
#include "game/framework/guide/GuideManager.h"

#include "engine/stream/Abandoned.h"
#include "game/core/CorvaneMasterList.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/guide/ClientGuideMaster.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/net/records/Common.h"
#include "game/net/records/Response.h"
#include "game/net/records/Tutorial.h"
#include "game/services/GuideApi.h"
#include "game/widgets/picture/ImageLoader.h"

using engine::Rec;
using engine::Routine;

UiManager::GuideManager::GuideManager(UiManager& ui) : _ui(ui) {}
UiManager::GuideManager::~GuideManager() = default;

// Not in the constructor, which also runs for the template.
GuideApi& UiManager::GuideManager::Api() {
  if (!_guideApi) _guideApi = std::make_unique<GuideApi>();
  return *_guideApi;
}

engine::Stream<> UiManager::GuideManager::GetGuideListResponse() {
  return Api().GetGuideList().Select([this](const auto& list) { _guideListResponse = list; });
}

// Compares the whole code, case included: "Home" and "home/1" do not find "home". Without a match
// the record is empty, which callers test with Has.
Rec<CorvaneServer::GuideResponse> UiManager::GuideManager::Find(const std::string& transitionCode) const {
  for (auto& guide : _guideListResponse->List) {
    if (guide->TransitionCode == transitionCode) return guide;
  }
  return {};
}

bool UiManager::GuideManager::IsReadGuide(const std::string& transitionCode) {
  auto guide = Find(transitionCode);
  // A code without a guide counts as read, so PlayFirstGuide does nothing there.
  return !guide.Has() || guide->IsRead;
}

void UiManager::GuideManager::PlayFirstGuide(const std::string& transitionCode) {
  // This also ensures that Find below returns a record whose ScriptFile can be read.
  if (IsReadGuide(transitionCode)) return;
  Play(_ui->PlayingGuide, PlayMaster(*_ui, Find(transitionCode)->ScriptFile)).Subscribe(*_ui, [=, this](bool isSeen) {
    if (isSeen) ReadGuide(transitionCode);
  });
}

void UiManager::GuideManager::ReadGuide(const std::string& transitionCode) {
  // The record changes only when the server has answered; until then IsReadGuide still calls the
  // guide unread.
  Api().ReadGuide(transitionCode).Subscribe(*_ui, [guide = Find(transitionCode)](auto&) mutable {
    if (guide.Has()) guide.Edit().IsRead = true;
  });
}

engine::Stream<> UiManager::GuideManager::PlayGuide(const std::string& csvAssetName) {
  // Drops the bool: the caller hears that it has ended, not whether it was seen.
  return Play(_ui->PlayingGuide, PlayMaster(*_ui, csvAssetName)).Select([](const auto&) {});
}

engine::Stream<> UiManager::GuideManager::PlaySkit(const std::vector<Rec<CorvaneServer::CommonSkitResponse>>& skits) {
  return Play(_ui->PlayingSkit, PlayMessageSet(*_ui, ConvertToMessageSet(skits))).Select([](const auto&) {});
}

engine::Stream<> UiManager::GuideManager::PlaySingleGuideImage(const std::string& imageAssetName) {
  return Play(_ui->PlayingGuide, PlayPicture(*_ui, imageAssetName)).Select([](const auto&) {});
}

// Who waits for the screen to be free must not see a gap between the old one and the new.
engine::Stream<bool> UiManager::GuideManager::Play(engine::Rx<bool>& isPlaying, Routine pages) {
  // A stopped run never reaches the end of Run, so its own result is not set there. Play does that
  // itself with false below.
  _run.Stop();
  ClearPage();
  engine::ResultSubject<bool> end;
  engine::ResultSubject<bool> replaced = std::exchange(_end, end);
  // On before the other goes off: when a guide follows a skit, PlayingGuide turns true first, and
  // when a guide follows a guide the flag never changes.
  isPlaying.Set(true);
  (&isPlaying == &_ui->PlayingGuide ? _ui->PlayingSkit : _ui->PlayingGuide).Set(false);
  // Started after the flags are set, because a run that ends without waiting clears them in Rest,
  // and setting them later would leave them on.
  _run = engine::Start(*_ui, Run(*_ui, pages, end));
  replaced.Set(false);
  return end;
}

// Whatever is wrong with a page, the player gets the screen back.
Routine UiManager::GuideManager::Run(UiManager& ui, Routine pages, engine::ResultSubject<bool> end) {
  // Only Abandoned makes it false. Another error is logged and the guide still counts as seen, so
  // PlayFirstGuide marks it read.
  bool isSeen = true;
  try {
    co_await pages;
  } catch (const engine::Abandoned&) {
    isSeen = false;
  } catch (const std::exception& error) {
    LogUtility::LogError(error.what(), "guide");
  }
  // Before the result is set: a listener may start the next guide at once, and a Rest after that
  // would wipe it out.
  ui.Guide().Rest();
  end.Set(isSeen);
}

Routine UiManager::GuideManager::PlayMaster(UiManager& ui, std::string csvAssetName) {
  auto master = Common::Master().GetGuideMaster(csvAssetName);
  auto guide = co_await master;
  // Abandoned becomes false in Run, so the guide stays unread and the next visit asks for it
  // again.
  if (!Common::Master().GuideDict.contains(csvAssetName)) throw engine::Abandoned();  // it has not come
  Routine pages = PlayMessageSet(ui, ConvertToMessageSet((*guide)->GetList()));
  co_await pages;
}

Routine UiManager::GuideManager::PlayMessageSet(UiManager& ui, std::vector<MessageSet> messageSets) {
  for (const MessageSet& page : messageSets) {
    Routine playing = PlayPage(ui, page);
    co_await playing;
  }
}

Routine UiManager::GuideManager::PlayPage(UiManager& ui, MessageSet page) {
  GuideManager& guide = ui.Guide();
  // Picture and face start loading together, and the one wait below covers both.
  guide.LoadPicture(page.ImageAssetName);
  ui.MessageScreen()
      .SetBottom(page.MessageBottom)
      .SetSpeakerRight(page.IsSpeakerRight)
      .SetFaceImage(page.FaceAssetName, page.FaceSkinName);
  // Takes away the text of the page before; with a message, TypeMessage shows the screen instead.
  if (page.Message.empty()) ui.MessageScreen().Hide();
  co_await engine::Until([&guide] { return guide.IsPageReady(); });
  if (page.Message.empty()) {
    co_await engine::Seconds(1);  // so that a picture is not tapped away unseen
  } else {
    Routine typing = TypeMessage(ui, page);
    co_await typing;
  }
  // Asked for only after the typing or the second has passed, so the tap that completed the text
  // does not turn the page too.
  engine::Stream<> tap = ui.ClickObservable();
  co_await tap;
}

Routine UiManager::GuideManager::TypeMessage(UiManager& ui, MessageSet page) {
  CommonMessageScreen& screen = ui.MessageScreen();
  screen.SetMessage(page.Message).SetName(page.SpeakerName).Show();
  engine::SubscriptionSlot& tap = ui.Guide()._disposer;
  // The slot belongs to the manager and not to this routine, so that ClearPage can empty it when
  // the run is stopped in the middle of the text.
  tap.Subscribe(ui.ClickObservable(), ui, [&screen] { screen.CompleteMessage(); });
  Routine typing = screen.WaitForTypesriting();
  co_await typing;
  tap.Clear();
}

// Unlike a page of a set, a single picture can be tapped away as soon as it is ready.
Routine UiManager::GuideManager::PlayPicture(UiManager& ui, std::string imageAssetName) {
  GuideManager& guide = ui.Guide();
  guide.LoadPicture(imageAssetName);
  ui.MessageScreen().Hide();
  co_await engine::Until([&guide] { return guide.IsPageReady(); });
  engine::Stream<> tap = ui.ClickObservable();
  co_await tap;
}

void UiManager::GuideManager::LoadPicture(const std::string& imageAssetName) {
  // No picture counts as loaded, so such a page waits for the face alone.
  _loadComplete = imageAssetName.empty();
  if (_loadComplete) return _ui->HideGuideImage();
  engine::Callback arrived(*_ui, [this] {
    if (std::exchange(_loadComplete, true)) return;  // the guide has been stopped
    _ui->ShowGuideImage();
  });
  engine::Callback failed(*_ui, [this] { _ui->HideGuideImage(); });
  _ui->GuideImage().SetAnimation(false).SetWhiteout(false).Load(imageAssetName, arrived, failed);
}

bool UiManager::GuideManager::IsPageReady() const { return _loadComplete && _ui->MessageScreen().IsReady(); }

void UiManager::GuideManager::Stop() {
  _run.Stop();
  // A fresh subject takes its place before anyone is told. The failure comes last, so a listener
  // finds the flags off and can start something new that Rest no longer touches.
  engine::ResultSubject<bool> stopped = std::exchange(_end, engine::ResultSubject<bool>());
  Rest();
  stopped.Fail(engine::Abandoned());
}

// Leaves the playing flags alone, so that Play can clear the old page without a moment in which
// nothing seems to play.
void UiManager::GuideManager::ClearPage() {
  _disposer.Clear();
  // A picture still on its way finds true when it arrives and is not shown.
  _loadComplete = true;
  _ui->HideGuideImage();
  _ui->MessageScreen().Hide();
}

void UiManager::GuideManager::Rest() {
  ClearPage();
  _ui->PlayingGuide.Set(false);
  _ui->PlayingSkit.Set(false);
}

std::vector<UiManager::MessageSet> UiManager::GuideManager::ConvertToMessageSet(
    const std::vector<Rec<ClientGuideMaster>>& list) {
  std::vector<MessageSet> pages;
  for (auto& page : list) {
    // The values go by position and must keep the order of the MessageSet fields; swapped strings
    // would still compile.
    pages.push_back({page->SpeakerName(), page->Message(), page->FaceAssetName(), page->FaceSkinName(),
                     page->ImageAssetName(), page->MessageBottom(), page->IsSpeakerRight()});
  }
  return pages;
}

std::vector<UiManager::MessageSet> UiManager::GuideManager::ConvertToMessageSet(
    const std::vector<Rec<CorvaneServer::CommonSkitResponse>>& list) {
  std::vector<MessageSet> pages;
  for (auto& page : list) {
    // Skits give five values, so MessageBottom stays 0 and IsSpeakerRight false.
    pages.push_back({page->SpeakerName, page->Message, page->FaceAssetName, page->FaceSkinName, page->ImageAssetName});
  }
  return pages;
}
