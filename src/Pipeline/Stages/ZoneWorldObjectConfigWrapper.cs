/*
 * Holds an editable copy of a placed object's values, which the constructors read from a
 * ZoneWorldObjectConfig and ToConfig writes to a new one.
 */
namespace Pallmere.Pipeline;

/// <summary>A placed object. In contrast to its record, it has its type and not its stage.</summary>
public sealed class ZoneWorldObjectConfigWrapper : IDataWrapper<EntityId, ZoneWorldObjectConfig>
{
    /// <summary>The X and Y of an object that is waiting outside the map.</summary>
    public const int Parked = -10000;

    public EntityId EntityId;
    public ZoneKeyData? ZoneType;
    public UnveilGroupId UnveilAreaId;
    public int X;
    public int Y;
    public int FootprintRotation;
    public int ViewRotation;
    public int ConstructionStage;
    public bool Hidden;
    public bool IgnoredByGuidance;

    public ZoneWorldObjectConfigWrapper() { }

    /// <summary>
    /// The config carries no type, so ZoneType stays null here and the caller has to set it
    /// afterwards; references isn't used.
    /// </summary>
    public ZoneWorldObjectConfigWrapper(ZoneWorldObjectConfig config, IIdToDataService references)
        : this(config, zoneType: null) { }

    public ZoneWorldObjectConfigWrapper(ZoneWorldObjectConfig config, ZoneKeyData? zoneType)
    {
        EntityId = config.EntityId;
        ZoneType = zoneType;
        UnveilAreaId = config.UnveilAreaId;
        X = config.X;
        Y = config.Y;
        FootprintRotation = config.FootprintRotation;
        ViewRotation = config.ViewRotation;
        ConstructionStage = config.ConstructionStage;
        Hidden = config.Hidden;
        IgnoredByGuidance = config.IgnoredByGuidance;
    }

    /// <summary>
    /// ToConfig doesn't write the type, so code that saves the object has to take it from here and
    /// store it separately.
    /// </summary>
    public Key GetZoneType() => ZoneType.ToZoneKey();

    /// <summary>
    /// The stage comes from the caller because the constructor drops config.StageId; the same
    /// wrapper can therefore be written to another stage.
    /// </summary>
    public ZoneWorldObjectConfig ToConfig(EntityId stageId) => new()
    {
        EntityId = EntityId,
        StageId = stageId,
        UnveilAreaId = UnveilAreaId,
        X = X,
        Y = Y,
        FootprintRotation = FootprintRotation,
        IgnoredByGuidance = IgnoredByGuidance,
        ViewRotation = ViewRotation,
        ConstructionStage = ConstructionStage,
        Hidden = Hidden,
    };
}
