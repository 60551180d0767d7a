/*
 * Ties an activity index to a layer and to the parameters that start it.
 */
namespace Pallmere.Game.People;

public sealed class AnimatorActivityDescription : ConfiguredAsset
{
    public AnimatorDescription? AnimatorDescription { get; init; }

    public AnimatorLayerDescription? AnimatorLayerDescription { get; init; }

    public required AnimatorParameterDescription ActivityParameter { get; init; }

    public AnimatorParameterDescription? TriggerParameter { get; init; }

    public int ActivityIndex { get; init; }

    /// <summary>
    /// A missing trigger passes, because null != false is true, but a trigger that is set must
    /// itself be valid.
    /// </summary>
    public bool IsValid =>
        AnimatorDescription != null
            && AnimatorLayerDescription is { IsValid: true }
            && ActivityParameter.IsValid
            && TriggerParameter?.IsValid != false;
}
