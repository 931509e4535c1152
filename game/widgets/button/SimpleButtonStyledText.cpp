#include "game/widgets/button/SimpleButtonStyledText.h"

REGISTER(SimpleButtonStyledText);
