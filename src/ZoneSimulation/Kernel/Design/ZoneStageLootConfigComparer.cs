namespace Modules.ZoneSimulation;

/// <summary>Compares keys that consist of a stage and a type.</summary>
public sealed class ZoneStageLootConfigComparer : IEqualityComparer<(EntityId StageId, Key ZoneType)>
{
    public static readonly ZoneStageLootConfigComparer Instance = new();

    public bool Equals((EntityId StageId, Key ZoneType) x, (EntityId StageId, Key ZoneType) y) => x == y;

    public int GetHashCode((EntityId StageId, Key ZoneType) key) => key.StageId.Key + (int)key.ZoneType;
}
