#include "engine/files/LateLibrary.h"

#include <dlfcn.h>

#include <stdexcept>

namespace engine::detail {

void* LateLibrary::Find(const char* function) const {
  void* library = dlopen(_file, RTLD_LAZY);  // counts its users: nobody closes it
  void* found = library ? dlsym(library, function) : nullptr;
  if (!found) throw std::runtime_error(dlerror());
  return found;
}

}  // namespace engine::detail
