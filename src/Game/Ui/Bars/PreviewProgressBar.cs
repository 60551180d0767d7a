namespace Pallmere.Game.Ui;

/// <summary>A bar with a second, paler fill that shows where it would get to.</summary>
public sealed class PreviewProgressBar : ProgressBarSizeDeltaView
{
    [UiRef(Part = "Preview")] public Rectangle Previewbar = null!;

    private BarFill? _preview;

    public void HidePreview() => Previewbar.SceneObject.ActiveSelf = false;

    public void SetPreviewInstantly(float value)
    {
        Previewbar.SceneObject.ActiveSelf = value > 0;
        (_preview ??= new BarFill(Previewbar, Dimension)).Share = value > 0 ? Math.Min(value, 1) : 0;
    }

    public override void SetPercentageInstantly(float value)
    {
        base.SetPercentageInstantly(value);
        SetPreviewInstantly(value);
    }

    protected override void OnCreated()
    {
        if (_preview == null)
            HidePreview();
    }
}
