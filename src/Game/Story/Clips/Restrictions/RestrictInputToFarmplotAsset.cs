namespace Pallmere.Game.Story;

/// <summary>Allows only the farm plots in the world that are ripe, or empty, when the clip begins.</summary>
[Spare]
public sealed class RestrictInputToFarmplotAsset : TutorialPlayableAsset<RestrictInputToFarmplotBehaviour>
{
    /// <summary>The restrictions for everything except objects in the world.</summary>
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
