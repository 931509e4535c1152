#pragma once
#include <deque>
#include <map>
#include <memory>

#include "engine/fwd.h"
#include "engine/stream/Subject.h"
#include "game/net/IServer.h"
#include "game/net/Refusal.h"

// The client of the game server: a queue of calls, one at a time. Where a failed one leads stands in Refusal.cpp. The
// modifiers count for the next call: Server().SetPolling().Post(…).
class Server : public IServer {
public:
  static Server& Instance();

  std::map<std::string, std::string> CommonHeaders;  // of every request

  void ExecuteQueue();
  // Drops the calls that wait.
  void Clear();
  // Drops the one on its way too: its answer would reach the next session.
  void EndSession();
  // Clears, and sends nothing until Resume.
  void Pause();
  void Resume();

  // The screen stays usable meanwhile. Only for answers that no button of it waits for.
  Server& SetForceInteraction(bool forceInteraction);
  // For what is read anew behind popups, such as those of results: as long as one is open the call neither shows nor
  // keeps touches. Then it does, since it decides what the buttons of the screen may do.
  Server& SetBehindPopUps();
  Server& SetForceHideConnectingUi(bool forceHide);
  // A failure shows no popup and leaves the other calls alone.
  Server& SetIgnoreError(bool ignoreError);
  // All three, for calls in the background.
  Server& SetPolling();
  // A request is on its way.
  static bool Connecting();
  // The player has to wait for a call, sent or not: touches wait with it.
  static bool IsAwaited();

  // Empties the queue, shows the text and goes to the title.
  void ShowErrorPage(const std::string& errorText);
  void ReturnTitleWithErrorPopup(const std::string& errorText);
  // For an answer whose record lacks what the caller can't do without.
  void ShowServerError();
  void GoToTitle();

private:
  // A call with the modifiers that were set for it.
  struct Entry {
    Call Posted;
    bool ForceInteraction;
    bool ForceHideConnectingUi;
    bool IgnoreError;
    bool IsBehindPopUps;
    bool IsOfOpenScreen;  // which the player saw when it was posted
  };
  using EntryPtr = std::shared_ptr<Entry>;

  Server();
  ~Server() override;
  void Enqueue(Call call) override;
  // Empties the queue. Its calls end with the hold, and the refused one before them.
  Hold TakeWaiting(const EntryPtr& refused = nullptr);
  void DropWaiting();
  void AskToReconnect();
  void RunNext();
  // The indicator shows what all calls together ask for.
  void FollowCalls() const;
  // Sent or not.
  template <class F>
  bool HasCall(F condition) const;
  static bool IsBehindPopUp(const Entry& call);

  void Request(const EntryPtr& entry);
  void Authenticate();
  void HandleAnswer(const EntryPtr& entry, const engine::WebRequest& request);
  void HandleEnvelope(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope);
  void HandleErrors(const EntryPtr& entry, const std::shared_ptr<CorvaneServer::Response>& envelope);
  // There is no answer, or none that can be read.
  void HandleFailure(const EntryPtr& entry, const std::string& error, ApiEnd::Kind end);
  static Asker AskerOf(const Entry& entry);
  // The player reads the message and stays.
  void Tell(const std::string& message, Refusal refusal, const EntryPtr& entry,
            const std::shared_ptr<CorvaneServer::Response>& envelope);
  // She reads it and is led there.
  void Lead(WayOn wayOn, const std::string& message, const EntryPtr& entry, ApiEnd::Kind end);
  void EndConnection();

  std::unique_ptr<ISerializer> _serializer;  // chosen at the first request
  std::unique_ptr<ServerSwitch> _serverSwitch;
  std::deque<EntryPtr> _requestQueue;
  engine::SubscriptionSlot _queueDisposable;  // the runner
  engine::SubscriptionSlot _connection;       // the call that is on its way
  EntryPtr _sent;
  bool _suspended = false;
  // Of the next call
  bool _forceInteraction = false;
  bool _forceHideConnectingUi = false;
  bool _ignoreError = false;
  bool _isBehindPopUps = false;
};
