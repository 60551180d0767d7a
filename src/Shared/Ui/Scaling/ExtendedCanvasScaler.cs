namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Scales a canvas to the whole screen or only to its safe area.</summary>
public sealed class ExtendedCanvasScaler : CanvasScaler
{
    private Vector2 _sourceResolution;

    public enum SourceMode
    {
        Screen = 0,
        SafeArea = 1,
    }

    /// <summary>An additional scale factor for browser builds.</summary>
    public static float DefaultWebScaleFactor { get; set; } = 1;

    /// <summary>A scale factor for all canvases.</summary>
    public static float GlobalScreenResolutionScale { get; set; } = 1;

    /// <inheritdoc cref="DefaultWebScaleFactor"/>
    public float WebScaleFactorOverride { get; set; }

    public SourceMode Source { get; set; }

    public void UpdateReferenceValues() => _sourceResolution = Source switch
    {
        SourceMode.Screen => Canvas.PixelSize,
        SourceMode.SafeArea => Canvas.PixelSize * (Window.SafeArea.Size / Window.Size),
        _ => throw new ArgumentOutOfRangeException(nameof(Source), Source, null),
    };

    protected override void ScaleWithScreenSize()
    {
        UpdateReferenceValues();
        Canvas.ScaleFactor = FactorFor(_sourceResolution * GlobalScreenResolutionScale);
        Canvas.ReferencePixelsPerUnit = ReferencePixelsPerUnit;
    }
}
