/*
 * Declares the sound and movie classes by name, so that headers can refer to them without their
 * definitions. The using lines make the namespaced ones available unqualified, except SoundFader,
 * which still needs its namespace.
 */
#pragma once

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Framework {

class EffectManager;
class ISoundGroup;
class ISoundPlayer;
class JukeBox;
class JukeBoxStore;
class SoundFader;
class SoundGroup;
class SoundLoader;
class SoundManager;
class SoundPlayer;

}  // namespace Corvane::Framework

using Corvane::Framework::EffectManager;
using Corvane::Framework::ISoundGroup;
using Corvane::Framework::ISoundPlayer;
using Corvane::Framework::JukeBox;
using Corvane::Framework::JukeBoxStore;
using Corvane::Framework::SoundGroup;
using Corvane::Framework::SoundLoader;
using Corvane::Framework::SoundManager;
using Corvane::Framework::SoundPlayer;

class CriClip;
class CriTrack;
class MovieManager;
class SoundMaster;
