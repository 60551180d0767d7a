namespace Pallmere.Game.Story;

/// <summary>
/// While the clip is active, buildings can only be placed on the preferred cells of the grid, and snap to them from a greater distance.
/// </summary>
[Spare]
public sealed class TutorialBuildModeAsset : TutorialPlayableAsset<TutorialBuildModeBehaviour>
{
    public int SnappingDistance { get; init; } = 5;

    public override double NaturalDuration => DefaultDuration;
}

public sealed class TutorialBuildModeBehaviour : TutorialPlayableBehaviour<TutorialBuildModeAsset>
{
    private int _previousSnappingDistance;

    public override void OnClipDestroyed()
    {
        if (IsEntered)
            OnExit();
    }

    protected override void OnEnter()
    {
        _previousSnappingDistance = AbstractGridModeState.MaxSnappingDistance;
        AbstractGridModeState.MaxSnappingDistance = Clip.SnappingDistance;
        Locator.GameWorldReferenceService.SetOnlyAllowPlacementOnPreferredGridCells(true);
        PallmereCoreLogger.Warning("Preferred Placement is currently not implemented, ask your local dev");
    }

    protected override void OnExit()
    {
        AbstractGridModeState.MaxSnappingDistance = _previousSnappingDistance;
        if (Locator.GameWorldReferenceService.IsActive)
            Locator.GameWorldReferenceService.SetOnlyAllowPlacementOnPreferredGridCells(false);
    }
}
