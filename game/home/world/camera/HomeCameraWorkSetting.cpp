#include "game/home/world/camera/HomeCameraWorkSetting.h"

REGISTER(HomeCameraWorkSetting);
