/*
 * Met when each listed entity has a world reference; the first one without ends the check, and an
 * empty list is met.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class EntitiesAvailableInGameWorld(params EntityReference[] objectsToBeReady) : BaseCompleteCondition
{
    public override bool IsCompleted()
    {
        foreach (var entity in objectsToBeReady)
        {
            if (!Locator.GameWorldReferenceService.TryGetWorldReference(entity, out _))
                return false;
        }

        return true;
    }
}
