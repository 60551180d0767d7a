namespace Pallmere.Game.Story;

public sealed class NotificationServiceTogglerAsset : TutorialPlayableAsset<NotificationServiceTogglerBehaviour>
{
    public bool ShowNotifications { get; init; }
}

public sealed class NotificationServiceTogglerBehaviour : TutorialPlayableBehaviour<NotificationServiceTogglerAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowNotifications == Locator.NotificationService.IsActive)
            return;
        if (Clip.ShowNotifications)
            Locator.NotificationService.Start();
        else
            Locator.NotificationService.Stop();
    }
}

public sealed class PublishIntroSceneFinishedEventAsset : TutorialPlayableAsset<PublishIntroSceneFinishedEventBehaviour>;

public sealed class PublishIntroSceneFinishedEventBehaviour : TutorialPlayableBehaviour
{
    protected override void OnEnter() => MessageHub.Publish(new IntroSceneFinishedEvent());
}

/// <summary>
/// While the clip is active, buildings can only be placed on the preferred cells of the grid, and snap to them from a greater distance.
/// </summary>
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

/// <summary>Leads the player to the entity, or to its type if the entity can't be found.</summary>
public sealed class TutorialTriggerGuidance : TutorialPlayableAsset<TutorialTriggerGuidanceBehaviour>, IPreloadEntities
{
    public EntityId EntityId { get; init; }
    public Key ZoneType { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(EntityId);
}

public sealed class TutorialTriggerGuidanceBehaviour : TutorialPlayableBehaviour<TutorialTriggerGuidance>
{
    protected override void OnEnter()
    {
        var guidance = Locator.DeeplinkingGuidanceService;
        if (!(Clip.EntityId.IsValid && guidance.GuideMeTo(Clip.EntityId)) && Clip.ZoneType != Key.None)
            guidance.GuideMeTo(Clip.ZoneType);
    }
}
