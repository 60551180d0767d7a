namespace Pallmere.Engine.Canvas;

/// <summary>Sets opacity and touch for an element and everything below it. The opacities of nested groups multiply.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>When false, the controls inside are disabled. They also look disabled, unless the group is a whole canvas.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, pointers pass through to what lies behind.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>Whether groups further up have no effect on this one.</summary>
    public bool IgnoresParents { get; set; }
}
