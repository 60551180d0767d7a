namespace Modules.ZoneSimulation.Logic;

/// <summary>Treasures that open for free, and are gone afterwards.</summary>
public sealed class ZoneGiftableTreasureLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneGiftableTreasureLogic
{
    public void Collect(EntityId entityId, ulong randomSeed)
    {
        // An id of the design keeps its type after the object has gone.
        if (Locator.EntityQuery.DoesNotExists(entityId, Has.LocationState))
            throw Refusal($"Can't open {NameOf(entityId)}, because it is not in the world");

        var loot = Locator.RandomLootLogic.CollectLootWithSeed(entityId, randomSeed);
        GrantLoot(entityId, [.. loot.Select(item => new ZoneIntData(item.Key, item.Value))]);
        Locator.BuildModeLogic.PermanentlyRemoveWorldObject(entityId);
    }
}
