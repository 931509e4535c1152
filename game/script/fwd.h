/*
 * Declares the script classes by name, so that headers can use pointers and references to them
 * without including each other, and brings the tween names into the global scope. Code that
 * creates one of them, derives from it or calls its members still has to include its own header.
 */
#pragma once
#include <memory>

// The classes of this folder; see game/framework/fwd.h.
namespace ScriptEngine {

// Must come before CommandPtr; a shared_ptr may name a class that is still incomplete.
class AbstractCommand;
class AbstractManager;
class CommandSetting;
class Engine;
class Expression;
class Literal;
class Parser;
using CommandPtr = std::shared_ptr<AbstractCommand>;

class AbstractTween;
template <class T>
class ChainTween;
class DelayedTween;
class ParallelTween;
class RepeatedTween;
class ReversedTween;
class SerialTween;
// AbstractTween has a method of this name, so within it the type is written ::Ticker, which the
// using-declaration below makes possible.
class Ticker;
class Tween;
class TweenDecorator;
class TweenExtensions;
class TweenGroup;
template <class T>
class ValueTween;
template <class T>
struct ValueUpdater;
namespace Easing {}

}  // namespace ScriptEngine

using ScriptEngine::AbstractTween;
using ScriptEngine::ChainTween;
using ScriptEngine::DelayedTween;
using ScriptEngine::ParallelTween;
using ScriptEngine::RepeatedTween;
using ScriptEngine::ReversedTween;
using ScriptEngine::SerialTween;
using ScriptEngine::Ticker;
using ScriptEngine::Tween;
using ScriptEngine::TweenDecorator;
using ScriptEngine::TweenExtensions;
using ScriptEngine::TweenGroup;
using ScriptEngine::ValueTween;
using ScriptEngine::ValueUpdater;

namespace Easing = ScriptEngine::Easing;
