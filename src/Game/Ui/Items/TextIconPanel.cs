namespace Pallmere.Game.Ui;

/// <summary>A line in a tooltip with a picture, a name and a number. The name is either a key or a text.</summary>
public sealed class TextIconPanel : Component
{
    [UiRef] public LocalizedMeshText MainNameLocalizedText = null!;
    [UiRef] public Label MainNameTextMesh = null!;
    [UiRef] public Label NumberValue = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
}
