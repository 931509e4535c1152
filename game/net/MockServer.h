#pragma once
#include "game/net/IServer.h"

// Answers calls from the files below the streaming folder's Mock/, one for each action.
class MockServer : public IServer {
protected:
  void Enqueue(Call call) override;
};
