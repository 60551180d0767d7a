namespace Modules.ZoneSimulation.Ids;

/// <summary>An action or event that concerns one entity.</summary>
[JsonRecord]
public interface IEntityReference
{
    EntityId Id { get; set; }
}
