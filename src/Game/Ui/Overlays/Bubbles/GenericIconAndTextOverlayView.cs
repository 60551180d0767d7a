/*
 * Shows the icon, the text and one of two text colours that its data asks for. Setup stores the
 * click action in _action, and the handler added in OnCreated reads that field on each click. The
 * handler is thus added once, yet runs the action of the latest Setup.
 */
using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>A bubble with a picture, a short text and an action for clicks.</summary>
public sealed class GenericIconAndTextOverlayView : GameWorldOverlayItemView
{
    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Text = null!;
    public Color NormalTextColor;
    public Color AlternateTextColor;

    private Action? _action;

    public override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        var data = (GenericIconAndTextData)uiData!;
        // Also overwrites the former action with null if the new data has none, and clicks then do
        // nothing.
        _action = data.OnClickedAction;
        Icon.ZoneType = data.IconKey;
        Text.Text = data.Text;
        Text.Color = data.UseAlternateTextColor ? AlternateTextColor : NormalTextColor;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(() => _action?.Invoke());
    }

    public readonly record struct GenericIconAndTextData(
        Key IconKey, string Text, bool UseAlternateTextColor = false, Action? OnClickedAction = null) : IUiData;
}
