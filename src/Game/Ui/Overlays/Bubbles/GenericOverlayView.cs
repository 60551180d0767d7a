using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>A bubble that consists only of its template.</summary>
public sealed class GenericOverlayView : GameWorldOverlayItemView
{
    public override void Setup(OverlayId overlayId, IUiData? uiData) { }
}
