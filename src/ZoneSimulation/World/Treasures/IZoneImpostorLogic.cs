namespace Modules.ZoneSimulation.Logic;

public interface IZoneImpostorInfo
{
    ZoneTypeNames.Key GetImitatedType(EntityId id);
}

public interface IZoneImpostorLogic : IZoneImpostorInfo
{
    void ConvertToImposter(EntityId id, ZoneTypeNames.Key decorationType, List<ZoneIntData> rewards);
    void CollectImpostor(EntityId id);
    void RemoveImpostorState(EntityId id);
}
