namespace Pallmere.Game.Ui;

/// <summary>A tooltip that consists only of its template.</summary>
public sealed class InfoTooltipView : TooltipView;
