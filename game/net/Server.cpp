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
#include "game/net/ErrorReaction.h"
#include "game/net/JsonSerializer.h"
#include "game/net/NetworkUtility.h"
#include "game/net/ServerSwitch.h"
#include "game/net/WebRequestErrorException.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Response.h"
#include "game/services/ExternalPage.h"

namespace {

constexpr const char* TimeoutError = "Request timeout";
constexpr const char* TimeoutText = "通信がタイムアウトしました";
constexpr const char* ServerErrorText = "サーバーエラー";
constexpr const char* OfflineText = "ネットワークに接続できません。\n再接続しますか？";

std::unique_ptr<ISerializer> MakeSerializer() {
  if (Common::Data().DisableApiCrypto) return std::make_unique<JsonSerializer>();
  return std::make_unique<CryptedApiSerializer>([] { return Common::Data().SessionId; });
}

void Transit(const char* code) { Common::SceneTransition().Transit(TransitionCode(code)); }

// Until then there is no window to load anew and no home to go to.
bool IsBeforeLogin() {
  const std::string& scene = Common::SceneTransition().CurrentSceneName();
  return scene == Define::Scene::Title || (scene == Define::Scene::Boot && !Common::Login().IsReady());
}

// From the title's last answer until the boot leaves its scene. It cannot go on without any of its answers, and neither
// can the tutorial, which goes on from the title where it was.
bool IsBooting() {
  const SceneTransitionManager& transition = Common::SceneTransition();
  return transition.CurrentSceneName() == (transition.IsChanging() ? Define::Scene::Title : Define::Scene::Boot);
}

// A window of the main scene, or its next screen, waits behind a cover for what it is to show.
bool IsScreenComing() {
  if (Common::SceneTransition().CurrentSceneName() != Define::Scene::Home) return false;
  const engine::Ref<WindowBase>& window = Common::Window().CurrentWindow();
  return Common::Window().IsOpening() || (window && !window->IsReady());
}

bool LeadsOnInGame(ErrorReaction reaction) {
  using enum ErrorReaction;
  return reaction == ReloadWindow || reaction == Home || reaction == TeamRaid;
}

// What the player meets at this place.
ErrorReaction ReactionHere(CorvaneServer::ErrorCodeKind code, const ApiTicket& ticket) {
  using enum ErrorReaction;
  ErrorReaction reaction = ReactionTo(code, Common::SceneTransition().CurrentSceneName() == Define::Scene::Title);
  if (IsBeforeLogin() && LeadsOnInGame(reaction)) reaction = Title;
  if (reaction == UpdateApp || (reaction == Caller && ticket.HasRefusalReader)) return reaction;
  if (IsBooting() || Common::Tutorial().InProgress) return Title;
  // A screen would open without its list, as if that were empty.
  bool staysHere = reaction != Title && !LeadsOnInGame(reaction);
  return staysHere && IsScreenComing() ? ReloadWindow : reaction;
}

void GoHome() { Transit(Define::TransitionCode::Root::Home); }

void GoToTeamRaid() {
  Common::Toast().Playable = true;  // it may be a battle that ends here, without a result that would let them go on
  Transit(Define::TransitionCode::Root::TeamRaid);
}

void ReloadWindow() {
  bool hasEnded = std::ranges::any_of(Common::MainCanvas().WindowShelf.Hanger,
                                      [](const auto& entry) { return entry.second && entry.second->HasEnded(); });
  hasEnded ? GoHome() : Common::Window().Reload();
}

// A window that is refused as it opens anew would be so for ever.
void (*WayOnFromWindow())() {
  if (!Common::Window().IsReloading()) return ReloadWindow;
  bool isHome = Common::Window().CurrentWindowKind() == Define::Window::WindowKind::Home;
  return isHome ? +[] { Common::Server().GoToTitle(); } : GoHome;
}

// A message that stays while windows and scenes change. It comes in real time: a battle may stand still behind it.
void ShowInFront(const std::string& text, engine::Callback confirmed) {
  Common::Ui().FrontPopup(text, std::move(confirmed), /*isUnscaledTime=*/true).Show();
}
void ShowBeforeLeaving(const std::string& text, void (*confirmed)()) {
  Common::Ui().FrontPopupWithBackground(text, confirmed, /*isUnscaledTime=*/true).Show();
}

// The indicator shows what all calls together ask for. A call may wait long behind a slow one of the background, and
// touches wait with it.
void FollowCalls(auto calls, const auto& sent) {
  if (sent) calls.push_back(sent);
  bool blocks = std::ranges::any_of(calls, [](auto& call) { return !call->ForceInteraction; });
  bool isShown = std::ranges::any_of(calls, [](auto& call) { return !call->ForceHideConnectingUi; });
  Common::Ui().Connecting().SetForceInteraction(!blocks).SetForceHide(!isShown).SetVisible(!calls.empty());
}

}  // namespace

Server& Server::Instance() {
  static Server* instance = nullptr;
  if (!instance) {
    instance = new Server();
    engine::App::OnShutdown([] { delete std::exchange(instance, nullptr); });
  }
  return *instance;
}

Server::Server()
    : CommonHeaders{{Define::Api::Header::Accept, Define::Api::Header::ApplicationJson},
                    {Define::Api::Header::ContentType, Define::Api::Header::ApplicationJson}},
      _serverSwitch(std::make_unique<ServerSwitch>()) {}

Server::~Server() = default;

void Server::Enqueue(Call call) {
  auto entry =
      std::make_shared<Entry>(std::move(call), std::exchange(_forceInteraction, false),
                              std::exchange(_forceHideConnectingUi, false), std::exchange(_ignoreError, false));
  if (entry->IgnoreError && NetworkUtility::NotReachable()) return entry->Posted.Ticket->Finish({});
  _requestQueue.push_back(entry);
  if (!entry->ForceInteraction) FollowCalls(_requestQueue, _sent);
  ExecuteQueue();
}

Hold Server::TakeWaiting() {
  if (_requestQueue.empty()) return {};
  std::deque<EntryPtr> dropped = std::exchange(_requestQueue, {});
  FollowCalls(_requestQueue, _sent);
  return Hold([dropped] {
    for (const EntryPtr& entry : dropped) entry->Posted.Ticket->Finish({});
  });
}

void Server::DropWaiting() { TakeWaiting().Release(); }

void Server::ExecuteQueue() {
  if (_requestQueue.empty()) return;
  if (NetworkUtility::NotReachable()) return AskToReconnect();
  if (_queueDisposable.IsActive()) return;
  _queueDisposable.Subscribe(engine::EveryFrame(), engine::App::Owner(), [this] { RunNext(); });
}

void Server::AskToReconnect() {
  ShowInFront(OfflineText,
              [] { engine::NextFrame().Subscribe(engine::App::Owner(), [] { Instance().ExecuteQueue(); }); });
}

void Server::RunNext() {
  if (_sent || _suspended) return;
  if (_requestQueue.empty()) return Clear();
  EntryPtr entry = _requestQueue.front();
  _requestQueue.pop_front();
  Request(entry);
}

void Server::Clear() {
  _queueDisposable.Clear();
  DropWaiting();
}

void Server::EndSession() {
  _connection.Clear();
  if (EntryPtr entry = _sent) {
    EndConnection();
    entry->Posted.Ticket->Finish({});
  }
  Clear();
}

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
Server& Server::SetPolling() { return SetForceInteraction(true).SetForceHideConnectingUi(true).SetIgnoreError(true); }

bool Server::Connecting() { return Instance()._sent != nullptr; }

void Server::Request(const EntryPtr& entry) {
  _sent = entry;
  FollowCalls(_requestQueue, _sent);
  const Call& call = entry->Posted;
  std::string body;
  try {
    if (!_serializer) _serializer = MakeSerializer();
    body = call.Write(*_serializer);
  } catch (const std::exception& error) {
    return HandleFailure(entry, error.what());
  }
  Authenticate();
  auto apiRequest = call.ApiRequest ? call.ApiRequest : std::make_shared<ApiRequest>();
  _connection.Subscribe(
      apiRequest->PostObservable(_serverSwitch->IpEndPoint() + "/" + call.ActionName, body, CommonHeaders,
                                 call.Timeout),
      engine::App::Owner(),
      [this, entry](const engine::Ref<engine::WebRequest>& request) { HandleAnswer(entry, *request); },
      [this, entry](std::exception_ptr error) { HandleFailure(entry, engine::ErrorText(error)); });
}

void Server::Authenticate() {
  const std::string& sessionId = Common::Data().SessionId;
  if (!sessionId.empty()) CommonHeaders[Define::Api::Header::SessionId] = sessionId;
}

void Server::HandleAnswer(const EntryPtr& entry, const engine::WebRequest& request) {
  // First the session: it stands before the text of the body too.
  auto sessionId = request.Headers().find(Define::Api::Header::SessionId);
  if (sessionId != request.Headers().end() && !sessionId->second.empty()) Common::Data().SessionId = sessionId->second;

  const Call& call = entry->Posted;
  EndConnection();
  std::shared_ptr<void> answer;
  try {
    answer = call.Read ? call.Read(*_serializer, request.Text())
                       : std::make_shared<CorvaneServer::Response>(
                             _serializer->Deserialize<CorvaneServer::Response>(request.Text()));
  } catch (const std::exception& error) {
    return HandleUnusable(entry, error.what());
  }
  if (call.Read) return call.Ticket->Finish({ApiEnd::Kind::Answered, answer});
  HandleEnvelope(entry, std::static_pointer_cast<CorvaneServer::Response>(answer));
}

void Server::HandleEnvelope(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope) {
  ApiTicket& ticket = *entry->Posted.Ticket;
  engine::Rec<CorvaneServer::Response> response;
  response.Adopt(envelope);
  Common::Data().Response.Set(response);
  const CorvaneServer::ErrorResponse& error = *envelope->ErrorResponse;
  if (error.ErrorCode == CorvaneServer::ErrorCodeKind{} && error.Message.empty()) {
    if (ticket.Accept(envelope)) return;
    return HandleUnusable(entry, entry->Posted.ActionName + " was answered without its " + ticket.RecordName);
  }
  if (entry->IgnoreError) return ticket.Finish({ApiEnd::Kind::Unusable});
  HandleErrors(entry, envelope);
}

void Server::HandleErrors(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope) {
  Common::Data().ClearWithError();
  ApiTicket& ticket = *entry->Posted.Ticket;
  CorvaneServer::ErrorCodeKind code = envelope->ErrorResponse->ErrorCode;
  std::string message = envelope->ErrorResponse->Message;
  if (message.empty()) message = ServerErrorText;
  ErrorReaction reaction = ReactionHere(code, ticket);
  if (reaction == ErrorReaction::ReloadWindow) return ReloadAfter(message, entry);
  // The call ends also when its popup cannot be shown.
  Hold end([&ticket] { ticket.Finish({}); });
  if (reaction != ErrorReaction::Notice) DropWaiting();
  switch (reaction) {
    case ErrorReaction::Title:
      if (code == CorvaneServer::ErrorCodeKind::InvalidRequest) {
        LogUtility::LogError("request error:" + message, "InvalidRequest");
      }
      return ReturnTitleWithErrorPopup(message);
    case ErrorReaction::ReloadWindow:
      return;  // above
    case ErrorReaction::Home:
      return ShowBeforeLeaving(message, GoHome);
    case ErrorReaction::TeamRaid:
      return ShowBeforeLeaving(message, GoToTeamRaid);
    case ErrorReaction::Notice:
    case ErrorReaction::NoticeAndNoCall:
      Common::PopUp().Info(message, {}, /*isUnscaledTime=*/true).Show();
      return ticket.Finish({ApiEnd::Kind::Noticed});
    case ErrorReaction::UpdateApp:
      ShowInFront(message, [] { ExternalPage::Open(Define::ExternalUrl::ApplicationStoreUrl()); });
      return ticket.Finish({ApiEnd::Kind::Refused, envelope});
    case ErrorReaction::Caller:
      if (!ticket.HasRefusalReader) ShowInFront(message, nullptr);
      return ticket.Finish({ApiEnd::Kind::Refused, envelope});
  }
}

void Server::ReloadAfter(const std::string& message, const EntryPtr& refused) {
  _requestQueue.push_front(refused);
  auto dropped = std::make_shared<Hold>(TakeWaiting());
  ShowInFront(message, {Common::Ui(), [goOn = WayOnFromWindow(), dropped] {
                          goOn();
                          dropped->Release();
                        }});
}

void Server::HandleUnusable(const EntryPtr& entry, const std::string& error) {
  if (!entry->IgnoreError) {
    ShowServerError();
    LogUtility::LogError(error);
  }
  entry->Posted.Ticket->Finish({ApiEnd::Kind::Unusable});
}

void Server::HandleFailure(const EntryPtr& entry, const std::string& error) {
  EndConnection();
  // A call in the background takes nobody else's with it.
  if (entry->IgnoreError) return entry->Posted.Ticket->Finish({ApiEnd::Kind::Unusable});
  bool isTimeout = error == TimeoutError;
  if (!isTimeout) LogUtility::LogError(error);
  ShowErrorPage(isTimeout ? TimeoutText : ServerErrorText);
  Common::Ui().Loading().Hide();
  entry->Posted.Ticket->Finish({ApiEnd::Kind::Lost});
}

void Server::EndConnection() {
  _sent = nullptr;
  FollowCalls(_requestQueue, _sent);
}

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
  _suspended = false;
  if (engine::Ref<CanvasBase> canvas = engine::FindFirst<CanvasBase>()) canvas->Close();
  Common::Ui().Connecting().SetVisibleForce(false);
  Common::Cleanup();
  Common::Ui().Loading().Hide();
  Common::Ui().CoverScene(true);
  engine::NextFrame().Subscribe(engine::App::Owner(), [] { engine::SwitchScene(Define::Scene::Title); });
}
