namespace Pallmere.Game.Story;

/// <summary>Says what the player may touch, until a later clip says otherwise. The default allows everything.</summary>
public sealed class RestrictPlayerObjectInteractionAsset : TutorialPlayableAsset<RestrictPlayerObjectInteractionBehaviour>
{
    public RestrictPlayerObjectInteractionData Data { get; init; } = new();
}

public sealed class RestrictPlayerObjectInteractionBehaviour : TutorialPlayableBehaviour<RestrictPlayerObjectInteractionAsset>
{
    protected override void OnEnter() => Locator.InputRestrictionService.WhitelistObjects(Clip.Data);
}

/// <summary>Leaves nothing in the world but the plots that are ripe, or empty, as the clip is entered.</summary>
public sealed class RestrictInputToFarmplotAsset : TutorialPlayableAsset<RestrictInputToFarmplotBehaviour>
{
    /// <summary>The rules for all but the world's objects.</summary>
    public RestrictPlayerObjectInteractionData Data { get; init; } = new();
    public bool ReadyForConsumption { get; init; }
}

public sealed class RestrictInputToFarmplotBehaviour : TutorialPlayableBehaviour<RestrictInputToFarmplotAsset>
{
    protected override void OnEnter() => Locator.InputRestrictionService.WhitelistObjects(Clip.Data with
    {
        MultiSwipingDisabled = true,
        WorldInteraction = AllowedPlayerInput.Specified,
        WhiteListedWorldObjects =
            [.. Locator.FarmPlots(Clip.ReadyForConsumption)
                .Select(static plot => new ZoneTypeEntityTouple(Key.FarmPlot, plot))],
    });
}
