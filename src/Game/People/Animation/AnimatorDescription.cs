/*
 * Groups an animator's layers and parameters, with the activities of each layer.
 */
namespace Pallmere.Game.People;

/// <summary>Lists the names of an animator's activities.</summary>
public sealed class AnimatorDescription : ConfiguredAsset
{
    public List<AnimatorLayerDescription> Layers { get; } = [];

    public List<AnimatorParameterDescription> Parameters { get; } = [];
}

public sealed class AnimatorLayerDescription : ConfiguredAsset
{
    public AnimatorDescription? AnimatorDescription { get; init; }

    /// <summary>
    /// Can be set late, because an activity's layer is init-only, so the layer has to exist before
    /// its reset activity can refer to it.
    /// </summary>
    public AnimatorActivityDescription ResetActivity { get; set; } = null!;

    public List<AnimatorActivityDescription> Activities { get; } = [];

    public bool IsValid => AnimatorDescription != null;
}
