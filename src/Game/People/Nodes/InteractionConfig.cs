namespace Pallmere.Game.People;

/// <summary>Defines how characters work on a kind of object.</summary>
public sealed class InteractionConfig : ConfiguredAsset
{
    /// <summary>The interaction, which determines the animation.</summary>
    public required Key InteractionType { get; init; }

    public Key Tool { get; init; }

    public AnimatorEventDefinition? ToolHitObjectEvent { get; init; }

    /// <summary>Whether the work continues after the tool has hit the object.</summary>
    public bool DelayCollectFeedback { get; init; }
}
