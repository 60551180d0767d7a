namespace Pallmere.Game.Story;

/// <summary>Turns the character towards the player's character once.</summary>
[Spare]
public sealed class TimelineAiFacesPlayerAsset : TimelineAiFacesTargetAsset
{
    public TimelineAiFacesPlayerAsset()
    {
        TargetReference = EntityIdConstants.PlayerCharacter;
        KeepFacingTarget = false;
    }
}
