namespace Pallmere.Game.Story;

public class MessagePublishedCondition<T>(Func<T, TutorialServiceLocator, bool>? filter = null) : ListeningCondition where T : IMessage
{
    protected override void Listen() =>
        Locator.MessageHub.Subscribe<T>(message => IsDone |= filter?.Invoke(message, Locator) ?? true, this);
}

/// <summary>Met when a help dialog, a character's dialog or a speech bubble has closed.</summary>
[Spare]
public sealed class DialogConfirmedCondition() : MessagePublishedCondition<DialogCompletedEvent>;

/// <summary>Met when the chat has closed.</summary>
[Spare]
public sealed class QyvDialogConfirmedCondition() : MessagePublishedCondition<QyvDialogCompletedEvent>;

/// <param name="actionOnObjectType">The type of the object, or none for any type. An action without an entity always counts.</param>
[Spare]
public sealed class ActionOfTypePerformedCondition<T>(Key actionOnObjectType = Key.None) : MessagePublishedCondition<T>((action, game) =>
    actionOnObjectType == Key.None || action is not IEntityReference subject
    || game.ZoneinfoService.Stage.ZoneType.Get(subject.Id) == actionOnObjectType)
    where T : ISinglePlayerAction;

[Spare]
public sealed class ArrivedAtBuildingCondition(Key building) : MessagePublishedCondition<AiArrivedAtWorldObjectEvent>(
    (arrival, game) => game.ZoneinfoService.Stage.ZoneType.Get(arrival.ReferenceId) == building);

[Spare]
public sealed class WorldObjectByReferenceIdClickedCondition(EntityReference clickableObject)
    : MessagePublishedCondition<ClickedOnWorldObjectEvent>((click, _) => click.ReferenceId == clickableObject);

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

/// <summary>Met while the object is selected. Selecting another object means that it is no longer met.</summary>
[Spare]
public sealed class WorldObjectSelectedCondition(EntityReference entity) : ListeningCondition
{
    protected override void Listen() =>
        Locator.MessageHub.Subscribe<WorldObjectSelectedEvent>(selected => IsDone = selected.EntityId == entity, this);
}
