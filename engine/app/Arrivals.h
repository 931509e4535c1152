#pragma once
#include <cstdint>
#include <functional>

namespace engine::detail {

// Threads end in any order. So that a run can be repeated, their answers of one frame arrive in the order of the
// questions, behind what nobody had to wait for: each question takes the next place.
int64_t NextPlace();
void Arrive(std::function<void()> arrival, int64_t askedIn, int64_t place);

// Runs what is due. With `settles` it first waits for what earlier frames asked of the outside.
void RunArrivals(bool settles);
void ClearArrivals();
// Ends the pool's threads; what they did is dropped.
void StopWorkers();

}  // namespace engine::detail
