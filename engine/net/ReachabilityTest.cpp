/*
 * Checks loopback in three spellings and an address without a route, then that a chosen kind wins
 * over what the system says.
 */
#include "engine/net/Reachability.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Config.h"

namespace engine {
namespace {

TEST(ReachabilityTest, LooksForARouteToTheEndPoint) {
  App::Start({});
  for (const char* url : {"http://127.0.0.1:8080", "http://localhost/api", "http://[::1]:80/"}) {
    Config::Set("EndPoint", url);
    EXPECT_EQ(Reachability(), NetworkKind::Local) << url;
  }
  Config::Set("EndPoint", "http://255.255.255.255/");  // no route leads to everybody
  EXPECT_EQ(Reachability(), NetworkKind::None);
  // The end point still has no route, so Carrier can only come from this choice.
  SetReachability(NetworkKind::Carrier);
  EXPECT_EQ(Reachability(), NetworkKind::Carrier);
  App::Shutdown();
  SetReachability({});
}

}  // namespace
}  // namespace engine
