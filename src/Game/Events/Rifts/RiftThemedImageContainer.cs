namespace Pallmere.Game.Events;

/// <summary>Swaps pictures by a rift's theme.</summary>
public abstract class RiftThemedImageContainer : Component
{
    public abstract void ApplyThemedImages(ZoneTypeNames.Key riftTheme);
}
