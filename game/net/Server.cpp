/*
 * Sends the queued calls to the game server one at a time and sees to it that their tickets end.
 * Enqueue stores a call with its modifiers, a runner takes one per frame while none is on its way,
 * and Request sends it. HandleAnswer reads what comes back; errors go through AskerOf and
 * WayOnAfter to Tell, where the player stays, or to Lead, where she is taken elsewhere. The
 * indicator is worked out anew from the sent call and the queue whenever these change.
 */
#include "game/net/Server.h"

#include "engine/app/App.h"
#include "engine/net/WebRequest.h"
#include "engine/object/Scene.h"
#include "engine/stream/Sources.h"
#include "game/boot/LoginManager.h"
#include "game/boot/TutorialManager.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Api.h"
#include "game/core/define/Contact.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/ApiRequest.h"
#include "game/net/CryptedApiSerializer.h"
#include "game/net/JsonSerializer.h"
#include "game/net/NetworkUtility.h"
#include "game/net/ServerSwitch.h"
#include "game/net/WebRequestErrorException.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Response.h"
#include "game/services/ExternalPage.h"

namespace {

constexpr const char* TimeoutText = "通信がタイムアウトしました";
constexpr const char* ServerErrorText = "サーバーエラー";
// The game has brought this server along, and nobody else starts it again.
constexpr const char* OwnServer = "http://127.0.0.1:";
constexpr const char* OwnServerGoneText = "サーバーエラー\nゲームを終了して、もう一度起動してください。";
constexpr const char* OfflineText = "ネットワークに接続できません。\n再接続しますか？";

// The session id is fetched through the callback at the time of use, so the serializer can be kept
// when the session changes. DisableApiCrypto is read just once, when the first request is made.
std::unique_ptr<ISerializer> MakeSerializer() {
  if (Common::Data().DisableApiCrypto) return std::make_unique<JsonSerializer>();
  return std::make_unique<CryptedApiSerializer>([] { return Common::Data().SessionId; });
}

void Transit(const char* code) { Common::SceneTransition().Transit(TransitionCode(code)); }

// A window of the main scene, or its next screen, waits behind a cover for what it is to show.
bool IsScreenComing() {
  if (Common::Window().IsOpening()) return true;  // also a battle that is opened again
  if (Common::SceneTransition().CurrentSceneName() != Define::Scene::Home) return false;
  const engine::Ref<WindowBase>& window = Common::Window().CurrentWindow();
  // A window that exists but is not ready is still coming. No window at all does not count as
  // coming.
  return window && !window->IsReady();
}

// During a change of scene a screen is neither coming nor open.
bool IsScreenOpen() { return !IsScreenComing() && !Common::SceneTransition().IsChanging(); }

// Its window cannot be opened again.
bool HasBattleEnded() {
  // An entry of the shelf may be empty, hence the check before HasEnded.
  return Common::HasMainCanvas() && std::ranges::any_of(Common::MainCanvas().WindowShelf.Hanger, [](const auto& entry) {
           return entry.second && entry.second->HasEnded();
         });
}

void GoHome() { Transit(Define::TransitionCode::Root::Home); }

void GoToTeamRaid() {
  Common::Toast().Playable = true;  // it may be a battle that ends here, without a result that would let them go on
  Transit(Define::TransitionCode::Root::TeamRaid);
}

// A message that stays while windows and scenes change. It comes in real time: a battle may stand still behind it.
void ShowInFront(const std::string& text, engine::Callback confirmed) {
  Common::Ui().FrontPopup(text, std::move(confirmed), /*isUnscaledTime=*/true).Show();
}
void ShowBeforeLeaving(const std::string& text, void (*confirmed)()) {
  Common::Ui().FrontPopupWithBackground(text, confirmed, /*isUnscaledTime=*/true).Show();
}

}  // namespace

Server& Server::Instance() {
  static Server* instance = nullptr;
  // Registered once, at the first use. After a shutdown the pointer is null again, and the next
  // use builds a fresh server.
  static const engine::App::OnShutdown reset([] { delete std::exchange(instance, nullptr); });
  if (!instance) instance = new Server();
  return *instance;
}

Server::Server()
    : CommonHeaders{{Define::Api::Header::Accept, Define::Api::Header::ApplicationJson},
                    {Define::Api::Header::ContentType, Define::Api::Header::ApplicationJson}},
      _serverSwitch(std::make_unique<ServerSwitch>()) {}

Server::~Server() = default;

void Server::Enqueue(Call call) {
  // Taking the modifiers also resets them, so they cannot leak into the call after this one.
  // Whether the screen is open is noted now, because she may have left it by the time the answer
  // comes.
  auto entry = std::make_shared<Entry>(std::move(call), std::exchange(_forceInteraction, false),
                                       std::exchange(_forceHideConnectingUi, false), std::exchange(_ignoreError, false),
                                       std::exchange(_isBehindPopUps, false), IsScreenOpen());
  // Without a network a background call ends here and is not queued, so it does not bring up the
  // question whether to reconnect.
  if (entry->IgnoreError && NetworkUtility::NotReachable()) return entry->Posted.Ticket->Finish({});
  _requestQueue.push_back(entry);
  // A call that leaves the screen usable does not touch the indicator until it is sent.
  if (!entry->ForceInteraction) FollowCalls();
  ExecuteQueue();
}

// The queue is empty at once, but the tickets stay open until the hold lets go. With A refused and
// B and C waiting, they end in the order A, B, C.
Hold Server::TakeWaiting(const EntryPtr& refused) {
  std::deque<EntryPtr> dropped = std::exchange(_requestQueue, {});
  if (!dropped.empty()) FollowCalls();
  if (refused) dropped.push_front(refused);
  return Hold([dropped] {
    for (const EntryPtr& entry : dropped) entry->Posted.Ticket->Finish({});
  });
}

void Server::DropWaiting() { TakeWaiting().Release(); }

void Server::ExecuteQueue() {
  if (_requestQueue.empty()) return;
  // The calls stay in the queue while the player is asked.
  if (NetworkUtility::NotReachable()) return AskToReconnect();
  // One runner is enough; it also picks up calls that are added while it runs.
  if (_queueDisposable.IsActive()) return;
  _queueDisposable.Subscribe(engine::EveryFrame(), engine::App::Owner(), [this] { RunNext(); });
}

// Confirming tries again a frame later. If the network is still away, the same question returns.
void Server::AskToReconnect() {
  ShowInFront(OfflineText,
              [] { engine::NextFrame().Subscribe(engine::App::Owner(), [] { Instance().ExecuteQueue(); }); });
}

void Server::RunNext() {
  // Nothing reports here that a popup has closed, so the indicator is checked each frame as long
  // as such a call exists.
  if (HasCall([](const Entry& call) { return call.IsBehindPopUps; })) FollowCalls();  // the last popup may have gone
  // While paused the runner keeps ticking, but it sends nothing.
  if (_sent || _suspended) return;
  // The runner stops itself here, in the first frame that finds neither a sent nor a waiting call.
  if (_requestQueue.empty()) return Clear();
  EntryPtr entry = _requestQueue.front();
  _requestQueue.pop_front();
  Request(entry);
}

void Server::Clear() {
  // The runner stops before the tickets end. If a listener posts a new call at that moment, it
  // gets a runner of its own, which the opposite order would stop again.
  _queueDisposable.Clear();
  DropWaiting();
}

void Server::EndSession() {
  // The connection is cut first, so that no answer can come in while the tickets end. The sent
  // call ends before those that wait.
  _connection.Clear();
  if (EntryPtr entry = _sent) {
    EndConnection();
    entry->Posted.Ticket->Finish({});
  }
  Clear();
}

// A call that is already on its way is not cut and still gets its answer. Calls posted during the
// pause wait in the queue until Resume.
void Server::Pause() {
  Clear();
  _suspended = true;
}
void Server::Resume() { _suspended = false; }

Server& Server::SetForceInteraction(bool forceInteraction) {
  _forceInteraction = forceInteraction;
  return *this;
}
Server& Server::SetForceHideConnectingUi(bool forceHide) {
  _forceHideConnectingUi = forceHide;
  return *this;
}
Server& Server::SetIgnoreError(bool ignoreError) {
  _ignoreError = ignoreError;
  return *this;
}
Server& Server::SetBehindPopUps() {
  _isBehindPopUps = true;
  return *this;
}
Server& Server::SetPolling() { return SetForceInteraction(true).SetForceHideConnectingUi(true).SetIgnoreError(true); }

bool Server::Connecting() { return Instance()._sent != nullptr; }

template <class F>
bool Server::HasCall(F condition) const {
  return (_sent && condition(*_sent)) ||
         std::ranges::any_of(_requestQueue, [&](const EntryPtr& call) { return condition(*call); });
}

bool Server::IsBehindPopUp(const Entry& call) { return call.IsBehindPopUps && Common::PopUp().IsOpen(); }

bool Server::IsAwaited() {
  return Instance().HasCall([](const Entry& call) { return !call.ForceInteraction && !IsBehindPopUp(call); });
}

void Server::FollowCalls() const {
  // A polling call alone is hidden and leaves the screen usable. As soon as an ordinary call joins
  // it, the indicator shows and touches wait, whichever of the two is sent first.
  bool isShown = HasCall([](const Entry& call) { return !call.ForceHideConnectingUi && !IsBehindPopUp(call); });
  Common::Ui()
      .Connecting()
      .SetForceInteraction(!IsAwaited())
      .SetForceHide(!isShown)
      .SetVisible(_sent || !_requestQueue.empty());
}

void Server::Request(const EntryPtr& entry) {
  // Set before FollowCalls, because the entry has already left the queue and would otherwise not
  // be counted.
  _sent = entry;
  FollowCalls();
  const Call& call = entry->Posted;
  std::string body;
  // Writing the body can fail as well. Then nothing is sent, and the call ends like one whose
  // connection was lost.
  try {
    if (!_serializer) _serializer = MakeSerializer();
    body = call.Write(*_serializer);
  } catch (const std::exception& error) {
    return HandleFailure(entry, error.what(), ApiEnd::Kind::Lost);
  }
  // Has to come before the headers are handed over below.
  Authenticate();
  // A caller may bring its own request object; otherwise each call gets a new one.
  auto apiRequest = call.ApiRequest ? call.ApiRequest : std::make_shared<ApiRequest>();
  _connection.Subscribe(
      apiRequest->PostObservable(_serverSwitch->IpEndPoint() + "/" + call.ActionName, body, CommonHeaders,
                                 call.Timeout),
      engine::App::Owner(),
      [this, entry](const engine::Ref<engine::WebRequest>& request) { HandleAnswer(entry, *request); },
      [this, entry](std::exception_ptr error) { HandleFailure(entry, engine::ErrorText(error), ApiEnd::Kind::Lost); });
}

void Server::Authenticate() {
  const std::string& sessionId = Common::Data().SessionId;
  // An empty id adds no header.
  if (!sessionId.empty()) CommonHeaders[Define::Api::Header::SessionId] = sessionId;
}

void Server::HandleAnswer(const EntryPtr& entry, const engine::WebRequest& request) {
  // First the session: it stands before the text of the body too.
  auto sessionId = request.Headers().find(Define::Api::Header::SessionId);
  if (sessionId != request.Headers().end() && !sessionId->second.empty()) Common::Data().SessionId = sessionId->second;

  const Call& call = entry->Posted;
  // The line is free before the answer is read, so whoever hears of the end no longer finds this
  // call on its way.
  EndConnection();
  std::shared_ptr<void> answer;
  try {
    // The serializer exists by now, since Request made it before sending.
    answer = call.Read ? call.Read(*_serializer, request.Text())
                       : std::make_shared<CorvaneServer::Response>(
                             _serializer->Deserialize<CorvaneServer::Response>(request.Text()));
  } catch (const std::exception& error) {
    return HandleFailure(entry, error.what(), ApiEnd::Kind::Unusable);
  }
  // A call with its own reader gets the result as it is. The envelope and its error code are
  // looked at only for the others.
  if (call.Read) return call.Ticket->Finish({ApiEnd::Kind::Answered, answer});
  HandleEnvelope(entry, std::static_pointer_cast<CorvaneServer::Response>(answer));
}

void Server::HandleEnvelope(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope) {
  ApiTicket& ticket = *entry->Posted.Ticket;
  engine::Rec<CorvaneServer::Response> response;
  response.Adopt(envelope);
  // The response is stored before its error code is checked, so a refused one is found there too.
  Common::Data().Response.Set(response);
  if (envelope->ErrorResponse->ErrorCode != CorvaneServer::ErrorCodeKind{}) return HandleErrors(entry, envelope);
  // Accept returns false when the envelope lacks the record that the ticket waits for. That counts
  // as a failure although the server reported no error.
  if (ticket.Accept(envelope)) return;
  HandleFailure(entry, entry->Posted.ActionName + " was answered without its " + ticket.RecordName,
                ApiEnd::Kind::Unusable);
}

// The order of the checks decides. Background comes first because it holds in any scene, and an
// ended battle comes before Screen because its window cannot be opened again.
Asker Server::AskerOf(const Entry& entry) {
  using enum Asker;
  if (entry.IgnoreError) return Background;
  const SceneTransitionManager& scenes = Common::SceneTransition();
  const std::string& scene = scenes.CurrentSceneName();
  // The title counts as such only while it stands still. Once it is being left, the same scene
  // falls to Start below.
  if (scene == Define::Scene::Title && !scenes.IsChanging()) return Title;
  if (scene == Define::Scene::Title || scene == Define::Scene::Boot || Common::Tutorial().InProgress) return Start;
  if (HasBattleEnded()) return EndedBattle;
  // A call from an open screen stays one, even if the next screen is coming by the time it fails.
  if (entry.IsOfOpenScreen || !IsScreenComing()) return Screen;
  if (!Common::Window().IsReloading()) return ComingScreen;
  // This window has been opened anew already. Telling it apart from a first opening keeps a
  // lasting error from reloading it forever: another window leads home, and home to the title.
  return Common::Window().CurrentWindowKind() == Define::Window::WindowKind::Home ? ReopenedHome : ReopenedWindow;
}

void Server::HandleErrors(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope) {
  const CorvaneServer::ErrorResponse& error = *envelope->ErrorResponse;
  Refusal refusal = RefusalOf(error.ErrorCode);
  WayOn wayOn = WayOnAfter(refusal, AskerOf(*entry));
  // Leaves before ClearWithError, so a refused background call changes neither the data nor the
  // queue.
  if (wayOn == WayOn::Unheard) return entry->Posted.Ticket->Finish({ApiEnd::Kind::Unusable});
  Common::Data().ClearWithError();
  if (error.ErrorCode == CorvaneServer::ErrorCodeKind::InvalidRequest) {
    LogUtility::LogError("request error:" + error.Message, "InvalidRequest");
  }
  std::string message = error.Message.empty() ? ServerErrorText : error.Message;
  // A ticket that reads refusals itself takes precedence over the table. TeamTeamNotFound for a
  // coming window goes to its reader if there is one, and otherwise reloads the window.
  bool isCallers = refusal == Refusal::Caller && entry->Posted.Ticket->HasRefusalReader;
  if (isCallers || wayOn == WayOn::Stay) return Tell(message, refusal, entry, envelope);
  Lead(wayOn, message, entry, ApiEnd::Kind::Dropped);
}

void Server::HandleFailure(const EntryPtr& entry, const std::string& error, ApiEnd::Kind end) {
  // When Request fails to write the body, the call still counts as sent, so it has to be cleared
  // here too.
  EndConnection();
  WayOn wayOn = WayOnAfter(Refusal::NoService, AskerOf(*entry));
  // A call in the background takes nobody else's with it.
  if (wayOn == WayOn::Unheard) return entry->Posted.Ticket->Finish({ApiEnd::Kind::Unusable});
  // A timeout has its own text and is not logged.
  bool isTimeout = error == engine::WebRequest::TimedOut;
  if (!isTimeout) LogUtility::LogError(error);
  Common::Ui().Loading().Hide();
  // Starting the game again helps only when its own server is the one that no longer responds, so
  // both conditions have to hold.
  bool isOwnServerGone = error == engine::WebRequest::NobodyThere && _serverSwitch->IpEndPoint().starts_with(OwnServer);
  Lead(wayOn, isTimeout ? TimeoutText : isOwnServerGone ? OwnServerGoneText : ServerErrorText, entry, end);
}

void Server::Tell(const std::string& message, Refusal refusal, const EntryPtr& entry,
                  const std::shared_ptr<CorvaneServer::Response>& envelope) {
  ApiTicket& ticket = *entry->Posted.Ticket;
  // The calls to Finish below come before this one, so the code relies on a ticket keeping the
  // first end it is given.
  Hold end([&ticket] { ticket.Finish({}); });                          // also when the message cannot be shown
  if (refusal != Refusal::Notice && !IsScreenComing()) DropWaiting();  // the next screen needs its own
  if (refusal == Refusal::Notice || refusal == Refusal::NoticeAndNoCall) {
    Common::PopUp().Info(message, {}, /*isUnscaledTime=*/true).Show();
    return ticket.Finish({ApiEnd::Kind::Noticed});
  }
  if (refusal == Refusal::UpdateApp) {
    // UpdateApp gets this far only on the title; other askers are led away or hear nothing.
    ShowInFront(message, [] { ExternalPage::Open(Define::ExternalUrl::ApplicationStoreUrl()); });
  } else if (!ticket.HasRefusalReader) {
    // With a reader no message is shown here: the envelope goes to the caller, who decides what to
    // say.
    ShowInFront(message, nullptr);
  }
  ticket.Finish({ApiEnd::Kind::Refused, envelope});
}

void Server::Lead(WayOn wayOn, const std::string& message, const EntryPtr& entry, ApiEnd::Kind end) {
  // The refused call and the waiting ones all end alike here, with an empty end, and not before
  // she has confirmed.
  if (wayOn == WayOn::Reload) {
    // The calls end when she has read it. Until then the screen that waits for them stays behind its cover.
    auto ended = std::make_shared<Hold>(TakeWaiting(entry));
    return ShowInFront(message, {Common::Ui(), [ended] {
                                   Common::Window().Reload();
                                   ended->Release();
                                 }});
  }
  // Runs when the function is left, so the waiting calls end first and the refused one last: B, C,
  // then A.
  Hold finish([&] { entry->Posted.Ticket->Finish({end}); });  // also when the message cannot be shown
  DropWaiting();
  if (wayOn == WayOn::Title) return ReturnTitleWithErrorPopup(message);
  ShowBeforeLeaving(message, wayOn == WayOn::Home ? GoHome : GoToTeamRaid);
}

// Marks the line as free but does not cut the connection; EndSession does that itself.
void Server::EndConnection() {
  _sent = nullptr;
  FollowCalls();
}

// For callers outside the queue: a call on its way is left alone until the player confirms and
// GoToTitle ends the session.
void Server::ShowErrorPage(const std::string& errorText) {
  DropWaiting();
  ReturnTitleWithErrorPopup(errorText);
}

void Server::ShowServerError() { ShowErrorPage(ServerErrorText); }

void Server::ReturnTitleWithErrorPopup(const std::string& errorText) {
  Common::Ui().Connecting().SetVisible(false);
  ShowBeforeLeaving(errorText, [] { Instance().GoToTitle(); });
}

void Server::GoToTitle() {
  EndSession();  // while those who hear of it still have their managers
  // A pause must not outlast the session, or the calls of the title would never be sent.
  _suspended = false;
  if (engine::Ref<CanvasBase> canvas = engine::FindFirst<CanvasBase>()) canvas->Close();
  Common::Ui().Connecting().SetVisibleForce(false);
  Common::Cleanup();
  Common::Ui().Loading().Hide();
  Common::Ui().CoverScene(true);
  // The cover is up before the scene changes a frame later.
  engine::NextFrame().Subscribe(engine::App::Owner(), [] { engine::SwitchScene(Define::Scene::Title); });
}
