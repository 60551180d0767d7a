namespace Modules.ZoneSimulation;

/// <summary>Compares what is found by a stage and a type.</summary>
public sealed class ZoneStageLootConfigComparer : IEqualityComparer<(EntityId StageId, ZoneTypeNames.Key ZoneType)>
{
    public static readonly ZoneStageLootConfigComparer Instance = new();

    public bool Equals((EntityId StageId, ZoneTypeNames.Key ZoneType) x, (EntityId StageId, ZoneTypeNames.Key ZoneType) y) => x == y;

    public int GetHashCode((EntityId StageId, ZoneTypeNames.Key ZoneType) key) => key.StageId.Key + (int)key.ZoneType;
}
