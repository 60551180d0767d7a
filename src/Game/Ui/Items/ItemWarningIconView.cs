namespace Pallmere.Game.Ui;

/// <summary>The picture of a type within a world object's warning sign.</summary>
public sealed class ItemWarningIconView : Component
{
    [UiRef] public ZoneTypeImage ItemImage = null!;

    public void InitZoneType(Key type) => ItemImage.ZoneType = type;
}
