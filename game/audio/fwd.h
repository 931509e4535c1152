#pragma once

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Framework {

class EffectManager;
class SoundGroup;
class SoundLoader;
class SoundManager;

}  // namespace Corvane::Framework

using Corvane::Framework::EffectManager;
using Corvane::Framework::SoundGroup;
using Corvane::Framework::SoundLoader;
using Corvane::Framework::SoundManager;

class MovieManager;
class SoundMaster;
