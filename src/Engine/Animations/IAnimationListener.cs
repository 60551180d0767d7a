/*
 * Tells components on an animator's object when playback reaches a clip's event.
 */
namespace Pallmere.Engine.Animations;

public interface IAnimationListener
{
    void OnAnimationEvent(AnimationEvent moment);
}
