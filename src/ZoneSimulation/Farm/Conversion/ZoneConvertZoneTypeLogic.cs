/*
 * Replaces an entity by one of another type under the same id. ConvertEntity takes the target from
 * the upgrade config, while ConvertToZoneType accepts any target that passes EnsureConvertible.
 * The conversion saves what must survive, replaces the entity, writes the saved values back and
 * publishes its events last. The order matters, because the replacement resets the state that was
 * saved.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Changes the type of an entity, which keeps its id, place, level and owner. Everything else is reset.</summary>
public sealed class ZoneConvertZoneTypeLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneConvertZoneTypeLogic
{
    public Key GetConvertType(EntityId entityId) => GetConvertType(TypeOf(entityId));

    /// <summary>
    /// A type without an upgrade config gives Key.None, which callers use as the sign that there is
    /// nothing to convert into.
    /// </summary>
    public Key GetConvertType(Key zoneType) => Design.UpgradableConfigs.TryGet(zoneType)?.UpgradeTo ?? Key.None;

    public List<ZoneIntData> GetConvertRequirements(EntityId entityId)
    {
        var type = TypeOf(entityId);
        var target = Design.UpgradableConfigs.TryGet(type)?.UpgradeTo
            ?? throw Refusal($"Try to upgrade {NameOf(type)}, which is not upgradable in UpgradableConfigs");

        // The price of an upgrade is the first construction step of the target type, taken at
        // player level 0. A target without steps has no price and is refused.
        return Locator.ConstructionLogic.GetConstructionStepAmount(target) > 0
            ? Locator.ConstructionLogic.GetRequiredMaterials(target, stepIndex: 0, playerLevel: 0)
            : throw Refusal($"Try to upgrade to building {NameOf(target)}, but it has no Construction Step");
    }

    /// <summary>
    /// Only checks and changes nothing, so it can run ahead of a payment. The location test comes
    /// first, because an entity outside the world has no place to keep.
    /// </summary>
    public void EnsureConvertible(EntityId id, Key upgradeType)
    {
        if (Locator.EntityQuery.DoesNotExists(id, Has.LocationState))
            throw Refusal($"Can't convert {NameOf(id)}, because it is not in the world");

        Locator.EntityManager.EnsureReplaceable(id, upgradeType);
    }

    public void ConvertEntity(EntityId id, bool selectAfterCreation) => ConvertToZoneType(id, GetConvertType(id), selectAfterCreation);

    public void ConvertToZoneType(EntityId id, Key upgradeType, bool selectAfterCreation)
    {
        EnsureConvertible(id, upgradeType);
        var locations = Locator.LocationLogic;
        var levels = Locator.UpgradeLevelLogic;
        // Stage, cell, rotation and level are read now, because they can't be recovered once the
        // entity is replaced.
        var stageId = locations.GetStageId(id);
        var cell = locations.GetCellFromEntity(id);
        var rotation = locations.GetRotation(id, ZoneLocationLogic.RotationType.Footprint);
        // Null means that the old type had no level, so nothing is restored later. That differs
        // from a stored level of 0, which is restored.
        int? level = levels.HasUpgradeLevel(id) ? levels.GetCurrentUpgradeLevel(id) : null;

        // The result tells whether the building was registered as placed by the player. It is
        // registered again after the replacement only in that case.
        var wasPlayerPlaced = Locator.BuildModeLogic.OnBuildingRemoved(id);
        Locator.EntityManager.ReplaceEntityInStage(id, upgradeType, stageId);
        if (wasPlayerPlaced)
            Locator.BuildModeLogic.OnBuildingAdded(id, stageId);

        Locator.BuildModeLogic.PrepareNewEntity(id, upgradeType);
        if (level != null)
            RestoreLevel(id, level.Value);

        // Puts the new entity back on the saved cell with the saved rotation.
        locations.ChangeLocation(id, cell.X, cell.Y, rotation);
        // Dropped before the events, so that listeners don't read a grid cached for the old type.
        Locator.GridLogic.InvalidateCache();
        Publish(new ZoneEntityConvertedEvent(id));
        Publish(new WorldObjectsCreatedEvent(stageId, [id], selectAfterCreation));
    }

    /// <summary>Restores the level, because some types set their own when they are created.</summary>
    private void RestoreLevel(EntityId id, int level)
    {
        // The new type may have created its own level state, which is then overwritten. Otherwise
        // a state is created to hold the old level.
        if (Locator.UpgradeLevelLogic.HasUpgradeLevel(id))
            Locator.UpgradeLevelLogic.ResetLevel(id, level);
        else
            Locator.EntityManager.CreateUpgradeLevelState(id, level);
    }
}
