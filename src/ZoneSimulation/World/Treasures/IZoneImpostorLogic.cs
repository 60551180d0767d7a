/*
 * Disguises objects as decorations; ConvertToImposter stores the state that GetImitatedType and
 * CollectImpostor read by id.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneImpostorInfo
{
    Key GetImitatedType(EntityId id);
}

public interface IZoneImpostorLogic : IZoneImpostorInfo
{
    void ConvertToImposter(EntityId id, Key decorationType, List<ZoneIntData> rewards);
    void CollectImpostor(EntityId id);
    void RemoveImpostorState(EntityId id);
}
