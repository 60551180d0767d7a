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

    public AnimatorActivityDescription ResetActivity { get; set; } = null!;

    public List<AnimatorActivityDescription> Activities { get; } = [];

    public bool IsValid => AnimatorDescription != null;
}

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

    public int Hash => field != 0 ? field : field = Animator.HashOf(Name);

    public bool IsValid => AnimatorDescription != null;
}

public sealed class AnimatorActivityDescription : ConfiguredAsset
{
    public AnimatorDescription? AnimatorDescription { get; init; }

    public AnimatorLayerDescription? AnimatorLayerDescription { get; init; }

    public required AnimatorParameterDescription ActivityParameter { get; init; }

    public AnimatorParameterDescription? TriggerParameter { get; init; }

    public int ActivityIndex { get; init; }

    public bool IsValid =>
        AnimatorDescription != null
            && AnimatorLayerDescription is { IsValid: true }
            && ActivityParameter.IsValid
            && TriggerParameter?.IsValid != false;
}
