namespace Pallmere.Game.Story;

/// <summary>Met while the object is selected. Selecting another object means that it is no longer met.</summary>
[Spare]
public sealed class WorldObjectSelectedCondition(EntityReference entity) : ListeningCondition
{
    protected override void Listen() =>
        Locator.MessageHub.Subscribe<WorldObjectSelectedEvent>(selected => IsDone = selected.EntityId == entity, this);
}
