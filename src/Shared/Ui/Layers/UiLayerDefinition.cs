namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>A layer of screens. The object itself identifies the layer.</summary>
public sealed class UiLayerDefinition
{
    /// <param name="name">The name in messages to developers.</param>
    /// <param name="ordinal">The position of the layer; 0 is the front.</param>
    /// <param name="referenceResolution">The size for which screens are laid out.</param>
    /// <param name="matchWidthOrHeight">0 fits the reference size to the screen's width, 1 to its height.</param>
    /// <param name="renderMode">How screens are shown. They can't stand in the world.</param>
    /// <param name="screenMatchMode">How a screen with other proportions is filled.</param>
    /// <param name="scalingSourceMode">Whether to use the whole screen or only its safe area.</param>
    public UiLayerDefinition(
        string name,
        int ordinal,
        Vector2 referenceResolution,
        float matchWidthOrHeight,
        RenderMode renderMode,
        ScreenMatchMode screenMatchMode,
        ExtendedCanvasScaler.SourceMode scalingSourceMode)
    {
        if (renderMode == RenderMode.WorldSpace)
            throw new ArgumentException("RenderMode.WorldSpace is not allowed for UiLayer");
        if (ordinal < 0)
            throw new ArgumentException("Ordinals smaller than zero are not allowed");
        Name = name;
        Ordinal = ordinal;
        ReferenceResolution = referenceResolution;
        MatchWidthOrHeight = matchWidthOrHeight;
        RenderMode = renderMode;
        ScreenMatchMode = screenMatchMode;
        ScalingSourceMode = scalingSourceMode;
    }

    public string Name { get; }

    public int Ordinal { get; }

    public Vector2 ReferenceResolution { get; }

    public float MatchWidthOrHeight { get; }

    public RenderMode RenderMode { get; }

    public ScreenMatchMode ScreenMatchMode { get; }

    public ExtendedCanvasScaler.SourceMode ScalingSourceMode { get; }
}
