namespace Pallmere.Game.Ui;

/// <summary>A line of a tooltip: picture, name and number. The name is a key or a plain text.</summary>
public sealed class TextIconPanel : Component
{
    [UiRef] public LocalizedMeshText MainNameLocalizedText = null!;
    [UiRef] public Label MainNameTextMesh = null!;
    [UiRef] public Label NumberValue = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
}
