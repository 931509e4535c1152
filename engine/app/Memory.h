#pragma once
#include <malloc.h>

namespace engine {

// First line of each program's main: freed memory stays with the process, since the software driver asks for it again in
// every frame, and large fresh buffers come from there too.
inline void TuneMemory() {
  mallopt(M_TRIM_THRESHOLD, 1 << 30);
  mallopt(M_MMAP_THRESHOLD, 32 << 20);
}

}  // namespace engine
