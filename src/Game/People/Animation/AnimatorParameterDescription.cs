/*
 * Describes an animator parameter, identified by a hash of its name.
 */
namespace Pallmere.Game.People;

public sealed class AnimatorParameterDescription : ConfiguredAsset
{
    public enum ParameterType
    {
        Parameter = 0,
        Activity = 1,
        BlendTree = 2,
        Trigger = 3,
    }

    public AnimatorDescription? AnimatorDescription { get; init; }

    public ParameterType Type { get; init; }

    /// <summary>
    /// Computed from Name on the first read and then kept.
    /// </summary>
    public int Hash => field != 0 ? field : field = Animator.HashOf(Name);

    public bool IsValid => AnimatorDescription != null;
}
