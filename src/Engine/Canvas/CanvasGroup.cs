namespace Pallmere.Engine.Canvas;

/// <summary>Opacity and touch of an element with all below it. Groups inside groups multiply.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>When false, the controls below act disabled, and look so unless the group is a whole canvas.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, pointers pass through to what lies behind.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>Groups further up have no say below this one.</summary>
    public bool IgnoresParents { get; set; }
}
