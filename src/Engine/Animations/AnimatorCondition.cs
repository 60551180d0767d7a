namespace Pallmere.Engine.Animations;

/// <summary>The value that a parameter must have. True is 1.</summary>
public readonly record struct AnimatorCondition(int Parameter, float Value)
{
    public AnimatorCondition(string parameter, float value) : this(Animator.HashOf(parameter), value) { }
}
