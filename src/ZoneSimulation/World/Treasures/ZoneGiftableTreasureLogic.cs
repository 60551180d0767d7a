namespace Modules.ZoneSimulation.Logic;

/// <summary>Treasures that the player opens for free. They disappear afterwards.</summary>
public sealed class ZoneGiftableTreasureLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneGiftableTreasureLogic
{
    public void Collect(EntityId entityId, ulong randomSeed)
    {
        // The type alone doesn't prove that the treasure exists, because ids of the design keep their type when the object is gone.
        if (Locator.EntityQuery.DoesNotExists(entityId, Has.LocationState))
            throw Refusal($"Can't open {NameOf(entityId)}, because it is not in the world");

        var loot = Locator.RandomLootLogic.CollectLootWithSeed(entityId, randomSeed);
        GrantLoot(entityId, [.. loot.Select(item => new ZoneIntData(item.Key, item.Value))]);
        Locator.BuildModeLogic.PermanentlyRemoveWorldObject(entityId);
    }
}
