#include <mutex>
#include <random>

#include "engine/app/Frame.h"
#include "engine/files/Log.h"
#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/net/AnswerDelay.h"
#include "engine/testing/Road.h"
#include "server/core/Clock.h"
#include "server/core/player/Header.h"
#include "server/core/player/OnSpent.h"
#include "server/core/tables/Thing.h"

namespace {

// What the last action has cost, as the server notes it.
class Bill {
public:
  void Add(const server::Thing& thing) {
    std::lock_guard lock(_mutex);
    _open += " " + thing.Key() + "*" + std::to_string(thing.Amount);
  }
  // The rule before may have been undone.
  void Begin() {
    std::lock_guard lock(_mutex);
    _open.clear();
  }
  void Close() {
    std::lock_guard lock(_mutex);
    if (!_open.empty()) _closed = std::exchange(_open, {});
  }
  std::string Take() {
    std::lock_guard lock(_mutex);
    return std::exchange(_closed, {});
  }

private:
  std::mutex _mutex;
  std::string _open, _closed;
};
Bill bill;

const server::BeforeRule beginBill([](server::Call&) { bill.Begin(); });
const server::OnSpent addToBill([](server::Call&, const server::Thing& thing) { bill.Add(thing); });
const server::OnHeader closeBill([](server::Call&, CorvaneServer::CommonHeaderResponse&) { bill.Close(); });

double touchedAt = 0;
const engine::detail::FrameStep noteTouches(engine::detail::Moment::Pointer, [] {
  if (engine::Input::TouchCount() > 0 || engine::Input::KeyDown(engine::Key::Escape)) {
    touchedAt = engine::Time::UnscaledNow();
  }
});

// Nobody can have asked for it who has not touched anything since the first was answered.
void CheckPayment(double answeredAt) {
  constexpr double nextCall = 0.5;  // seconds
  static std::string lastPaid;
  static double lastAnsweredAt = 0;
  std::string paid = bill.Take();
  if (paid.empty()) return;
  double now = engine::Time::UnscaledNow();
  bool isNext = now >= lastAnsweredAt && now < lastAnsweredAt + nextCall;
  if (paid == lastPaid && isNext && touchedAt < lastAnsweredAt) engine::Log::Error("paid twice for one touch:" + paid);
  lastPaid = paid;
  lastAnsweredAt = answeredAt;
}

// Mostly a little, at most what no call takes for a lost connection.
void DelayAnswers(engine::Player&, const std::string& seed) {
  constexpr float longest = 14.5f;  // seconds
  engine::SetAnswerDelay([dice = std::mt19937_64(engine::ParseInt(seed).value_or(0))](auto&) mutable {
    float part = static_cast<float>(dice() % 1001) / 1000;
    float delay = longest * part * part * part;
    CheckPayment(engine::Time::UnscaledNow() + delay);
    return delay;
  });
}

const engine::RoadWords lateAnswerWords{
    {"answers late", DelayAnswers},
    {"answers prompt", [](engine::Player&) { engine::SetAnswerDelay({}); }},
};

}  // namespace
