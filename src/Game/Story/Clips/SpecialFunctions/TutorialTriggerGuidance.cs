namespace Pallmere.Game.Story;

/// <summary>Leads the player to the entity, or to its type if the entity can't be found.</summary>
[Spare]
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
