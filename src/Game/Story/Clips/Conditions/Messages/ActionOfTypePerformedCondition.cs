namespace Pallmere.Game.Story;

/// <param name="actionOnObjectType">The type of the object, or none for any type. An action without an entity always counts.</param>
[Spare]
public sealed class ActionOfTypePerformedCondition<T>(Key actionOnObjectType = Key.None) : MessagePublishedCondition<T>((action, game) =>
    actionOnObjectType == Key.None || action is not IEntityReference subject
    || game.ZoneinfoService.Stage.ZoneType.Get(subject.Id) == actionOnObjectType)
    where T : ISinglePlayerAction;
