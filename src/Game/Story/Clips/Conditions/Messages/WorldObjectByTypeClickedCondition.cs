namespace Pallmere.Game.Story;

/// <summary>
/// Met when the player clicks an object that existed when the checkpoint was reached, or one that was built later if there was none.
/// </summary>
[Spare]
public sealed class WorldObjectByTypeClickedCondition(Key objectTypeToClick) : ListeningCondition
{
    protected override void Listen()
    {
        var objects = Locator.EntitiesOf(objectTypeToClick)
            .Where(id => Locator.GameWorldReferenceService.TryGetWorldReference(id, out _))
            .ToHashSet();
        Locator.MessageHub.Subscribe<ClickedOnWorldObjectEvent>(click => IsDone |= objects.Contains(click.ReferenceId), this);
        if (objects.Count == 0)
            Locator.MessageHub.Subscribe<ZoneConstructionStartedEvent>(OnConstructionStarted, this);

        void OnConstructionStarted(ZoneConstructionStartedEvent site)
        {
            if (site.BuildingName == objectTypeToClick)
                objects.Add(site.ReferenceId);
        }
    }
}
