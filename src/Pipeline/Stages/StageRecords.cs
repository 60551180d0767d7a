namespace Pallmere.Pipeline;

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
