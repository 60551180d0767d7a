namespace Pallmere.Game.Ui;

/// <summary>Shows the picture of a type inside the warning sign of a world object.</summary>
public sealed class ItemWarningIconView : Component
{
    [UiRef] public ZoneTypeImage ItemImage = null!;

    public void InitZoneType(Key type) => ItemImage.ZoneType = type;
}
