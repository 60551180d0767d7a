namespace Modules.ZoneSimulation.Ids;

/// <summary>An action or event that belongs to one entity.</summary>
[JsonRecord]
public interface IEntityReference
{
    EntityId Id { get; set; }
}
