/*
 * Puts an item's picture beside a formatted amount or a free text, and switches its object on and
 * off as a pool hands it out and takes it back.
 */
using Game.Utils;

namespace Pallmere.Game.Ui;

/// <summary>Shows the picture of an item with its amount.</summary>
public class ImageWithNumber : Component, IPoolEntity
{
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public Label NumberText = null!;

    /// <summary>
    /// Goes through the virtual SetZoneType, so whatever a derived class adds there, such as a
    /// tooltip, follows the item too.
    /// </summary>
    public void Set(Key zoneType, int amount, string amountPrefix = "")
    {
        SetZoneType(zoneType);
        SetAmount(amount, amountPrefix);
    }

    public void Set(ZoneIntData zoneIntData, string amountPrefix = "") => Set(zoneIntData.ZoneType, zoneIntData.Value, amountPrefix);

    public virtual void SetZoneType(Key zoneType) => Image.ZoneType = zoneType;

    public void SetAmount(int amount, string amountPrefix = "") =>
        NumberText.Text = amountPrefix + StringViewFormatter.IntToStringSeparator(amount);

    public void SetCustomText(string text) => NumberText.Text = text;

    public void OnSpawn() => SceneObject.ActiveSelf = true;

    public void OnDespawn() => SceneObject.ActiveSelf = false;
}
