#pragma once
#include <memory>

#include "engine/net/Transfer.h"

// All http transfers of the app. One thread carries them, over connections that stay open for the next request.
namespace engine::detail::WebThread {

void Start(std::shared_ptr<Transfer> transfer);
// The transfer is never delivered; nothing when it has been.
void Cancel(std::shared_ptr<Transfer> transfer);

}  // namespace engine::detail::WebThread
