#pragma once
#include <malloc.h>

namespace engine {

// First line of each program's main: freed memory stays with the process, since the software driver asks for it again in
// every frame. Only what is larger than all that a frame needs, as a page of pictures, goes back at once: it would leave
// holes that nothing fills.
inline void TuneMemory() {
  mallopt(M_TRIM_THRESHOLD, 1 << 30);
  mallopt(M_MMAP_THRESHOLD, 1 << 20);
}

}  // namespace engine
