/*
 * Resolves the type of an entity, with a state entry taking precedence over the design. Get and
 * TryGet look up a single id, while FindFirst searches by type, first through the state and then
 * through the design, and Any and None are built on it. AddIfNeeded writes an entry only where the
 * design doesn't already give the same type, and ChangeType overrides whatever is there.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The types of all entities. The design contains most of them; the state only stores those that differ.</summary>
public sealed class ZoneTypeLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneTypeState, EntityId, EntityId> types)
    : ZoneLogic(locator), IZoneTypeLogic
{
    public Key Get(EntityId entityId)
    {
        if (entityId.IsInvalid)
            return Key.None;

        return TryGet(entityId, out var type) ? type : throw new InvalidOperationException($"Cannot find ZoneType for: {entityId}");
    }

    public bool TryGet(EntityId referenceId, out Key zoneKey)
    {
        if (types.TryGet(referenceId, out var state))
        {
            zoneKey = state.ZoneType;
            return true;
        }

        var isDesigned = Design.ZoneTypes.TryGet(referenceId, out var config);
        // Only meaningful if the result is true, as config holds no entry of this entity
        // otherwise.
        zoneKey = config.ZoneType;
        return isDesigned;
    }

    public bool Any(Key zoneType, bool exists) => FindFirst(zoneType, exists).IsValid;

    public bool Any(Key zoneType, bool exists, Func<EntityId, bool> filter) => FindFirst(zoneType, exists, filter).IsValid;

    public bool None(Key zoneType, bool exists) => !Any(zoneType, exists);

    public bool None(Key zoneType, bool exists, Func<EntityId, bool> filter) => !Any(zoneType, exists, filter);

    /// <summary>
    /// Returns the first entity of a type. The design contains many objects that are hidden or not built yet, which exists leaves out.
    /// </summary>
    public EntityId FindFirst(Key zoneType, bool exists, Func<EntityId, bool>? filter = null)
    {
        foreach (var state in types)
        {
            // Without a filter the call gives null, which differs from false, so each entity of
            // the type passes. Entries in the state are accepted whatever the value of exists.
            if (state.ZoneType == zoneType && filter?.Invoke(state.EntityId) != false)
                return state.EntityId;
        }

        foreach (var config in Design.ZoneTypes)
        {
            if (config.ZoneType == zoneType
                && (!exists || Locator.EntityQuery.Exists(config.EntityId, Has.ZoneTypeState))
                && filter?.Invoke(config.EntityId) != false)
            {
                return config.EntityId;
            }
        }

        return EntityId.Invalid;
    }

    /// <summary>
    /// Repeating the call with the same type changes nothing. If the design says A and the caller
    /// B, an entry for B is added and wins from then on; if the state already holds A, B throws.
    /// </summary>
    public void AddIfNeeded(EntityId entityId, EntityId stageId, Key zoneType)
    {
        if (types.TryGet(entityId, out var state))
            RefuseOtherType(state, zoneType);
        else if (!Design.ZoneTypes.TryGet(entityId, out var config) || config.ZoneType != zoneType)
            types.Add(new ZoneTypeState { EntityId = entityId, ZoneType = zoneType }, stageId);
    }

    /// <summary>
    /// Replaces the type without the refusal of AddIfNeeded. A first entry is stored under the
    /// entity's stage, so GetStageId must be able to find that stage by now.
    /// </summary>
    public void ChangeType(EntityId entityId, Key newType)
    {
        var state = new ZoneTypeState { EntityId = entityId, ZoneType = newType };
        if (types.Contains(entityId))
            types.Set(state);
        else
            types.Add(state, Locator.LocationLogic.GetStageId(entityId));
    }

    /// <summary>
    /// An entity that is also in the design falls back to its designed type.
    /// </summary>
    public void RemoveIfPresent(EntityId entityId) => types.RemoveIfPresent(entityId);

    private static void RefuseOtherType(ZoneTypeState state, Key type)
    {
        if (state.ZoneType != type)
        {
            throw new InvalidOperationException(
                $"Cannot add ZoneTypeState {NameOf(type)} to: {state.EntityId}, "
                + $"because there already exists a different one {NameOf(state.ZoneType)}");
        }
    }
}
