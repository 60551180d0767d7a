/*
 * Met once exactly the given entity is clicked, whatever its type.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class WorldObjectByReferenceIdClickedCondition(EntityReference clickableObject)
    : MessagePublishedCondition<ClickedOnWorldObjectEvent>((click, _) => click.ReferenceId == clickableObject);
