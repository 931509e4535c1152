#pragma once

// Every rack, for the few who need them all.
#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/CostumeRack.h"
#include "game/puppet/assets/FacialExpressionsRack.h"
#include "game/puppet/assets/HairRack.h"
#include "game/puppet/assets/HandRack.h"
#include "game/puppet/assets/HeadRack.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/assets/MaterialRack.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/OneSkinRack.h"
#include "game/puppet/assets/PropRack.h"
#include "game/puppet/assets/ProportionRack.h"
#include "game/puppet/assets/WeaponRack.h"
