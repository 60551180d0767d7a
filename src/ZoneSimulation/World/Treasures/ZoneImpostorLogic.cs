/*
 * Turns an object into an impostor building and, on collecting, pays its stored rewards and
 * converts it to the imitated type. Both directions call EnsureConvertible before they change
 * anything, so a failed check leaves neither a stray state nor a paid reward.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Objects that look like a decoration and contain a compensation. When it has been collected, they become that decoration.
/// </summary>
public sealed class ZoneImpostorLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneImpostorState, EntityId, EntityId> impostors)
    : ZoneLogic(locator), IZoneImpostorLogic
{
    private const float ExplosionDelay = 0.5f;

    public Key GetImitatedType(EntityId id) => impostors.Get(id).ImitatedType;

    public void ConvertToImposter(EntityId id, Key decorationType, List<ZoneIntData> rewards)
    {
        Locator.ConvertZoneTypeLogic.EnsureConvertible(id, Key.ImpostorBuilding);

        // Stored before the conversion, so the imitated type can be looked up as soon as the
        // object is an impostor.
        impostors.Add(
            new ZoneImpostorState { ReferenceId = id, ImitatedType = decorationType, Rewards = rewards },
            Locator.LocationLogic.GetStageId(id));
        Locator.ConvertZoneTypeLogic.ConvertToZoneType(id, Key.ImpostorBuilding, selectAfterCreation: false);
    }

    public void CollectImpostor(EntityId id)
    {
        var impostor = impostors.Get(id);
        var rewards = impostor.Rewards ?? [];
        // Must precede the grant; otherwise a failing conversion could leave the rewards paid and
        // the impostor still collectable.
        Locator.ConvertZoneTypeLogic.EnsureConvertible(id, impostor.ImitatedType);

        GrantAll(rewards, ItemCollectContext.MigrationCompensation);
        Publish(new ZoneGiftExplosionEvent(rewards, ExplosionDelay, id));
        Locator.ConvertZoneTypeLogic.ConvertToZoneType(id, impostor.ImitatedType, selectAfterCreation: false);
    }

    public void RemoveImpostorState(EntityId id) => impostors.Remove(id);
}
