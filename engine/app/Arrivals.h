#pragma once

namespace engine::detail {

// Phase 3. With `settles` it first waits for what earlier frames asked of the outside.
void RunArrivals(bool settles);
void ClearArrivals();
// Ends the pool's threads; what they did is dropped.
void StopWorkers();

}  // namespace engine::detail
