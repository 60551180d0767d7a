namespace Pallmere.Engine.Animations;

/// <summary>
/// A looping clip that plays over the current state, for the bones that it names: for example, arms that carry while the legs walk.
/// </summary>
public sealed class AnimatorLayer
{
    public required AnimationClip Clip { get; init; }

    public float Weight { get; set; }
}
