/*
 * Registers the profile's data type; its fields and accessor stand in the header.
 */
#include "game/team/profile/MyProfileData.h"

REGISTER(MyProfileData);
