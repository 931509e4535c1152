#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"

namespace {

// quest 1/2/2_1_3: follows the code "quest/1/2/2_1_3", as a banner or a result would.
const engine::RoadWords questWords{{"quest", [](engine::Player&, const std::string& parts) {
                                      Common::Window().Transit(TransitionCode("quest/" + parts));
                                    }}};

}  // namespace
