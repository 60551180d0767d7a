/*
 * Lets code read an EntityId without knowing the concrete type.
 */
namespace Modules.ZoneSimulation.Ids;

[JsonRecord]
public interface IEntityId
{
    EntityId EntityId { get; }
}
