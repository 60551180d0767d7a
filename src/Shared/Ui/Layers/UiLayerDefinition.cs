namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>A layer of screens. The object itself identifies the layer.</summary>
public sealed class UiLayerDefinition
{
    /// <param name="name">For people.</param>
    /// <param name="ordinal">0 is the front-most layer.</param>
    /// <param name="referenceResolution">The size that screens are laid out for.</param>
    /// <param name="matchWidthOrHeight">0 matches the width, 1 the height.</param>
    /// <param name="renderMode">Screens don't stand in the world.</param>
    /// <param name="screenMatchMode">How a screen of another shape is filled.</param>
    /// <param name="scalingSourceMode">What counts as the screen.</param>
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
