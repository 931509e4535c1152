/*
 * Numbers the content environments from 1 and makes their names available at run time.
 */
#pragma once
#include "engine/reflect/Enum.h"

namespace CorvaneServer {

// 0 = none given
enum class DelvoEnvironmentKind { Dev = 1, Stg, Prod, Review };
ENUM_NAMES(DelvoEnvironmentKind, Dev, Stg, Prod, Review)

}  // namespace CorvaneServer
