#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// "home_birthday_6_7" on the day of the twins; empty on nobody's.
std::string BirthdaySeasonId(Call& call);

}  // namespace server
