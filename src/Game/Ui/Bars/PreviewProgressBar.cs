namespace Pallmere.Game.Ui;

/// <summary>A bar with a second, paler fill that shows the progress after something that the player could do.</summary>
public sealed class PreviewProgressBar : ProgressBarSizeDeltaView
{
    [UiRef(Part = "Preview")] public Rectangle Previewbar = null!;

    private BarFill? _preview;
    private Tween? _previewTween;

    /// <summary>The preview as it is drawn at this moment.</summary>
    public float PreviewAmount => _preview?.Share ?? 0;

    public void HidePreview() => Previewbar.SceneObject.ActiveSelf = false;

    public void SetPreviewInstantly(float value)
    {
        _previewTween?.Kill();
        Previewbar.SceneObject.ActiveSelf = value > 0;
        (_preview ??= new BarFill(Previewbar, Dimension)).Share = value > 0 ? Math.Min(value, 1) : 0;
    }

    /// <summary>Moves the preview. Only an increase is animated.</summary>
    public void MovePreview(float from, float to, float seconds)
    {
        SetPreviewInstantly(Math.Min(from, to));
        if (to <= from)
            return;
        Previewbar.SceneObject.ActiveSelf = true;
        _previewTween = _preview!.MoveTo(Math.Min(to, 1), seconds).With(Eases.OutCubic).For(this).Play();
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
