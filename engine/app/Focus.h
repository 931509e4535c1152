#pragma once

namespace engine::App {

// Just now; components hear of changes through OnFocus. Without a window it has it, until a test takes it away.
bool HasFocus();

}  // namespace engine::App
