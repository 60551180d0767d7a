namespace Pallmere.Game.Hud;

/// <summary>Makes a short text float upwards.</summary>
/// <param name="Text">The text in the player's language.</param>
/// <param name="WorldSpacePosition">A point of the world or of the canvas, for the last two kinds of position.</param>
/// <param name="FloatingTime">The duration in seconds, or 0 for the usual one of the rarity.</param>
public readonly record struct ShowNotificationTextEvent(
    string Text, SpawnPositions SpawnPosition = default, Vector3 WorldSpacePosition = default, bool DiscardDuplicates = false,
    Key Icon = default, float FloatingTime = 0, RarityLevel RarityLevel = default) : IMessage
{
    /// <summary>Creates the text that tells why the player can't pay a price.</summary>
    public static ShowNotificationTextEvent NotEnough(ZoneIntData price) =>
        new(Loca.GetText("General.NotEnough", UiLoca.NameOf(price.ZoneType, price.Value)), SpawnPositions.Center, FloatingTime: 1);

    /// <summary>Creates the text for something that the server has refused or that couldn't be sent.</summary>
    public static ShowNotificationTextEvent TryAgainLater() =>
        new(Loca.GetText("ui.GenericNotifications.tryAgainLater"), SpawnPositions.Center, FloatingTime: 2);
}
