#pragma once
#include <deque>
#include <map>
#include <memory>

#include "game/net/IServer.h"
#include "game/net/records/Errors.h"

// The client of the game server: a queue of calls, one at a time, and one reaction to each error code. The modifiers
// count for the next call: Server().SetPolling().Post(…).
class Server : public IServer {
public:
  static Server& Instance();

  std::map<std::string, std::string> CommonHeaders;  // of every request

  void ExecuteQueue();
  // Drops every waiting call; its caller hears nothing.
  void Clear();
  // Also drops the waiting calls.
  void Pause();
  void Resume();

  // The screen stays usable meanwhile.
  Server& SetForceInteraction(bool forceInteraction);
  Server& SetForceHideConnectingUi(bool forceHide);
  // A failure gives an absent answer in place of a popup.
  Server& SetIgnoreError(bool ignoreError);
  // All three, for calls in the background.
  Server& SetPolling();
  // A request is on its way.
  static bool Connecting();

  // Empties the queue, shows the text and goes to the title.
  void ShowErrorPage(const std::string& errorText);
  void ReturnTitleWithErrorPopup(const std::string& errorText);
  void GoToTitle();

private:
  struct Entry;  // a waiting call with its modifiers

  Server();
  ~Server() override;
  engine::Stream<std::shared_ptr<void>> Enqueue(Call call) override;
  void Request(const std::shared_ptr<Entry>& entry);
  void Authenticate();
  void HandleErrors(CorvaneServer::ErrorCodeKind errorCode, const std::string& message,
                    const std::shared_ptr<Entry>& entry, const std::shared_ptr<CorvaneServer::Response>& envelope);

  std::unique_ptr<ISerializer> _serializer;  // chosen at the first request
  std::unique_ptr<ServerSwitch> _serverSwitch;
  std::deque<std::shared_ptr<Entry>> _requestQueue;
  engine::SubscriptionSlot _queueDisposable;  // the runner
  bool _forceInteraction = false;
  bool _forceHideConnectingUi = false;
  bool _ignoreError = false;
};
