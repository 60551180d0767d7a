namespace Pallmere.Game.Story;

/// <summary>The texts of a character in a dialog or a speech bubble.</summary>
public sealed record NpcDialogViewData : IUiData
{
    public DialogPart[] Dialog { get; init; } = [];
    public bool IntroductionDialog { get; init; }
    public Key Npc { get; init; }
    public bool EnableClickOnBackground { get; init; }
    public Transform? Position { get; init; }
    public Vector2 Offset { get; init; }
    public bool InputDisabled { get; init; }
    public bool AlignLeft { get; init; }
    public EntityReference AlternativeBubbleTarget { get; init; }
}

/// <summary>Published when a dialog or a speech bubble has closed.</summary>
public readonly record struct DialogCompletedEvent : IMessage;
