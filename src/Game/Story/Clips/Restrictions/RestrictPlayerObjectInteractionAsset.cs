namespace Pallmere.Game.Story;

/// <summary>Restricts what the player can click, until a later clip changes it. By default everything is allowed.</summary>
public sealed class RestrictPlayerObjectInteractionAsset : TutorialPlayableAsset<RestrictPlayerObjectInteractionBehaviour>
{
    public RestrictPlayerObjectInteractionData Data { get; init; } = new();
}

public sealed class RestrictPlayerObjectInteractionBehaviour : TutorialPlayableBehaviour<RestrictPlayerObjectInteractionAsset>
{
    protected override void OnEnter() => Locator.InputRestrictionService.WhitelistObjects(Clip.Data);
}
