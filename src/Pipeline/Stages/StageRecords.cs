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

    public Key GetZoneType() => ZoneType.ToZoneKey();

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

/// <param name="Parked">Whether the character waits outside the map until a quest needs it.</param>
public record struct NpcConfig(EntityId EntityId, bool Parked) : IEntityConfig
{
    public readonly EntityId KeyId => EntityId;
}

/// <param name="Color">The colour in design tools.</param>
public record struct MarkerData(EntityId EntityId, int X, int Y, Color Color = default) : IDataWrapper<EntityId, ZoneMarkerConfig>
{
    public void SetValue(ZoneMarkerConfig config, IIdToDataService references)
    {
        EntityId = config.Entity;
        X = config.X;
        Y = config.Y;
    }

    public readonly ZoneMarkerConfig ToConfig(EntityId stageId) => new() { Entity = EntityId, StageId = stageId, X = X, Y = Y };
}

public sealed class MarkerDataContainer
{
    public List<MarkerData> Markers { get; } = [];

    public int Count => Markers.Count;

    public List<MarkerData> GetAll() => Markers;

    public EntityId GetId(int x, int y) => Markers.Find(marker => (marker.X, marker.Y) == (x, y)).EntityId;

    public MarkerData Get(EntityId id) => Markers.Find(marker => marker.EntityId == id);

    public bool TryGet(EntityId id, out MarkerData marker)
    {
        marker = Get(id);
        return Exists(id);
    }

    public void Set(EntityId id, MarkerData marker)
    {
        if (TryFindIndex(id, out var index))
            Markers[index] = marker;
    }

    public bool TryFindIndex(EntityId id, out int index) => Markers.TryFindIndex(marker => marker.EntityId == id, out index);

    public bool Exists(EntityId id) => TryFindIndex(id, out _);

    public bool Exists(int id) => Exists(new EntityId(id));

    public void Remove(EntityId stageId, EntityId entityId)
    {
        if (TryFindIndex(entityId, out var index))
            Markers.RemoveAt(index);
    }
}
